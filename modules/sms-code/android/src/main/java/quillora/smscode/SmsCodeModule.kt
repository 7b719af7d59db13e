package quillora.smscode

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import androidx.core.content.ContextCompat
import com.google.android.gms.auth.api.phone.SmsRetriever
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Tells the text of each SMS that ends with this app's hash, without the right to read any other. */
class SmsCodeModule : Module() {
  private var context: Context? = null

  private val receiver = object : BroadcastReceiver() {
    override fun onReceive(context: Context, intent: Intent) {
      intent.getStringExtra(SmsRetriever.EXTRA_SMS_MESSAGE)?.let { sendEvent("message", mapOf("text" to it)) }
      // The system hands over one message for each request, and gives up after five minutes.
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
