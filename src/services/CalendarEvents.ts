/** What the student's calendar is made of. `AppApi` asks for it. */
export type EventKind = 'exam' | 'college' | 'webinar'

export interface CalendarEvent {
  id: number | string
  /** The exam, college or webinar that it belongs to. */
  entity_id: number | string
  entity_name?: string
  entity_type?: EventKind
  description?: string
  /** "2026-03-01T00:00:00": the day stands before the "T". */
  event_start_date?: string
  event_end_date?: string
  mode?: string
  /** Such as "Exam Date". */
  date_type?: string
  /** Of a webinar: 0 is past, 1 was streamed, and any other is to come. */
  event_status?: number | string
  /** Of a webinar. */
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
/** What is to come, and of what. */
export interface EventStats {
  data?: {
    upcoming_exam_events_count?: number
    upcoming_college_events_count?: number
    upcoming_webinar_events_count?: number
    colleges?: TrackedEntity[] | null
    exams?: TrackedEntity[] | null
  } | null
}
