package quillora.smscode

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import androidx.core.content.ContextCompat
import com.google.android.gms.auth.api.phone.SmsRetriever
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Sends the text of each SMS that ends with this app's hash. This needs no permission to read messages. */
class SmsCodeModule : Module() {
  private var context: Context? = null

  private val receiver = object : BroadcastReceiver() {
    override fun onReceive(context: Context, intent: Intent) {
      intent.getStringExtra(SmsRetriever.EXTRA_SMS_MESSAGE)?.let { sendEvent("message", mapOf("text" to it)) }
      // Starts again, since the system stops after one message, or after a timeout of five minutes.
      SmsRetriever.getClient(context).startSmsRetriever()
    }
  }

  private fun start() {
    context = appContext.reactContext?.also {
      ContextCompat.registerReceiver(
        it,
        receiver,
        IntentFilter(SmsRetriever.SMS_RETRIEVED_ACTION),
        SmsRetriever.SEND_PERMISSION,
        null,
        ContextCompat.RECEIVER_EXPORTED
      )
      SmsRetriever.getClient(it).startSmsRetriever()
    }
  }

  private fun stop() {
    context?.unregisterReceiver(receiver)
    context = null
  }

  override fun definition() = ModuleDefinition {
    Name("SmsCode")
    Events("message")
    OnStartObserving { start() }
    OnStopObserving { stop() }
    OnDestroy { stop() }
  }
}
