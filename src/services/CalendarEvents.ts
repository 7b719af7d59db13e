/** The types of the student's calendar. The requests are in AppApi.ts. */
export type EventKind = 'exam' | 'college' | 'webinar'

export interface CalendarEvent {
  id: number | string
  /** The exam, college or webinar that it belongs to. */
  entity_id: number | string
  entity_name?: string
  entity_type?: EventKind
  description?: string
  /** Such as "2026-03-01T00:00:00". Only the day counts. */
  event_start_date?: string
  event_end_date?: string
  mode?: string
  /** Such as "Exam Date". */
  date_type?: string
  /** For webinars: 0 is past, 1 was streamed, and any other value is upcoming. */
  event_status?: number | string
  /** For webinars. */
  is_shortlisted?: boolean
  url?: string
}
export interface EventPage {
  data?: {events?: CalendarEvent[] | null; total_pages?: number | string | null} | null
}

/** A college or an exam whose dates the student follows. */
export interface TrackedEntity {
  id: number | string
  short_name?: string
  name?: string
}
/** The number of upcoming events, and the colleges and exams that they belong to. */
export interface EventStats {
  data?: {
    upcoming_exam_events_count?: number
    upcoming_college_events_count?: number
    upcoming_webinar_events_count?: number
    colleges?: TrackedEntity[] | null
    exams?: TrackedEntity[] | null
  } | null
}
