package sa.tavro.textmessages

import android.app.Activity
import android.content.ActivityNotFoundException
import android.content.Intent
import androidx.core.content.IntentCompat
import com.google.android.gms.auth.api.phone.SmsRetriever
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val CONSENT_REQUEST = 7306
private const val RETRIEVED = "TVR_SMS_RETRIEVED"

/** Asks the user to share each message that brings a code, for as long as somebody listens. */
class SmsUserConsentModule : Module() {
  private val receiver = MessageReceiver(onMessage = ::askUser, onTimeout = ::waitForNext)
  private var isListening = false

  override fun definition() = ModuleDefinition {
    Name("SmsUserConsent")

    Events(RETRIEVED)

    AsyncFunction("startNativeSmsListener") {
      receiver.register(appContext.reactContext ?: throw Exceptions.ReactContextLost())
      isListening = true
      waitForNext()
    }

    AsyncFunction("stopNativeSmsListener") {
      stop()
    }

    OnActivityResult { _, (requestCode, resultCode, data) ->
      if (requestCode == CONSENT_REQUEST) {
        val message = data?.getStringExtra(SmsRetriever.EXTRA_SMS_MESSAGE)
        if (resultCode == Activity.RESULT_OK && message != null) {
          sendEvent(RETRIEVED, mapOf("sms" to message))
        }
        waitForNext()
      }
    }

    OnDestroy {
      stop()
    }
  }

  /** One request covers one message, and ends by itself after five minutes. */
  private fun waitForNext() {
    val context = appContext.reactContext
    if (isListening && context != null) {
      SmsRetriever.getClient(context).startSmsUserConsent(null)
    }
  }

  private fun askUser(answer: Intent) {
    val question =
      IntentCompat.getParcelableExtra(answer, SmsRetriever.EXTRA_CONSENT_INTENT, Intent::class.java)
    // Without a question the message was for the other service.
    if (question == null) return
    try {
      appContext.currentActivity?.startActivityForResult(question, CONSENT_REQUEST)
    } catch (error: ActivityNotFoundException) {
      waitForNext()
    }
  }

  private fun stop() {
    isListening = false
    receiver.unregister()
  }
}
