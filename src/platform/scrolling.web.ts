import {InteractionManager} from 'react-native'

// Lists draw what has come into view when the browser is idle. After a scroll Chromium expects the next touch and
// calls nothing idle for up to two seconds, in which a fast scroll would end among empty rows. With a deadline, in
// milliseconds for each turn, timers do the work.
InteractionManager.setDeadline(8)
