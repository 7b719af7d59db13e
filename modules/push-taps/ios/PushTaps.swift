import ExpoModulesCore
import UserNotifications

/** Sends the link of each notification that the user taps. */
public class PushTapsModule: Module {
  public func definition() -> ModuleDefinition {
    Name("PushTaps")
    Events("tap")
    OnStartObserving {
      DispatchQueue.main.async { PushTapsDelegate.setListener(self) }
    }
    OnStopObserving {
      DispatchQueue.main.async { PushTapsDelegate.setListener(nil) }
    }
  }
}

/** iOS reports the tap that starts the app only to a delegate that is set while the app launches. */
public class PushTapsDelegate: ExpoAppDelegateSubscriber, UNUserNotificationCenterDelegate {
  private static weak var listener: PushTapsModule?
  /** Kept until there is a listener, since a tap can start the app. */
  private static var tappedLink: String?

  static func setListener(_ module: PushTapsModule?) {
    listener = module
    sendTappedLink()
  }

  private static func sendTappedLink() {
    guard let listener, let link = tappedLink else { return }
    tappedLink = nil
    listener.sendEvent("tap", ["wzrk_dl": link])
  }

  // Before `didFinishLaunching`, in which CleverTap hooks into the delegate to count taps.
  public func application(
    _ application: UIApplication,
    willFinishLaunchingWithOptions launchOptions: [UIApplication.LaunchOptionsKey: Any]? = nil
  ) -> Bool {
    UNUserNotificationCenter.current().delegate = self
    return true
  }

  public func userNotificationCenter(
    _ center: UNUserNotificationCenter,
    didReceive response: UNNotificationResponse,
    withCompletionHandler completionHandler: @escaping () -> Void
  ) {
    PushTapsDelegate.tappedLink = response.notification.request.content.userInfo["wzrk_dl"] as? String
    PushTapsDelegate.sendTappedLink()
    completionHandler()
  }

  // No notification is shown while the app is in use.
  public func userNotificationCenter(
    _ center: UNUserNotificationCenter,
    willPresent notification: UNNotification,
    withCompletionHandler completionHandler: @escaping (UNNotificationPresentationOptions) -> Void
  ) {
    completionHandler([])
  }
}
