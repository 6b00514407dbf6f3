package sa.tavro.textmessages

import android.content.Intent
import com.google.android.gms.auth.api.phone.SmsRetriever
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val SUCCESS = "tavro_sms_event_success"
private const val TIMEOUT = "tavro_sms_event_timeout"

/** Hands over the next message that carries this app's signature, without asking the user. */
class SmsRetrieverModule : Module() {
  private val receiver = MessageReceiver(onMessage = ::handOver, onTimeout = { end(TIMEOUT) })

  override fun definition() = ModuleDefinition {
    Name("SmsRetriever")

    Events(SUCCESS, TIMEOUT)

    AsyncFunction("startSmsListener") {
      start()
    }

    OnDestroy {
      receiver.unregister()
    }
  }

  private fun start() {
    val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
    receiver.register(context)
    SmsRetriever.getClient(context).startSmsRetriever()
  }

  private fun handOver(answer: Intent) {
    val message = answer.getStringExtra(SmsRetriever.EXTRA_SMS_MESSAGE)
    // Without a text the message was for the other service.
    if (message != null) end(SUCCESS, mapOf("message" to message))
  }

  private fun end(event: String, body: Map<String, String> = emptyMap()) {
    receiver.unregister()
    sendEvent(event, body)
  }
}
