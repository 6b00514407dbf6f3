package sa.tavro.esim

import android.app.PendingIntent
import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import android.os.Build
import android.os.Handler
import android.os.Looper
import android.telephony.TelephonyManager
import android.telephony.euicc.DownloadableSubscription
import android.telephony.euicc.EuiccManager
import androidx.core.content.ContextCompat
import expo.modules.kotlin.Promise
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val ANSWER = "sa.tavro.esim.ANSWER"
private const val QUESTION_REQUEST = 7307
private const val PATIENCE_AFTER_QUESTION = 120_000L

/** Installs eSIM profiles, which Android lets only the apps of operators do. */
class EsimInstallerModule : Module() {
  private var installation: Promise? = null
  private val clock = Handler(Looper.getMainLooper())

  private val receiver = object : BroadcastReceiver() {
    override fun onReceive(context: Context, intent: Intent) = hear(resultCode, intent)
  }

  private val context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  private val manager: EuiccManager?
    get() = if (Build.VERSION.SDK_INT < Build.VERSION_CODES.P) null
      else context.getSystemService(EuiccManager::class.java)

  override fun definition() = ModuleDefinition {
    Name("EsimInstaller")

    AsyncFunction("isSupported") {
      val telephony = context.getSystemService(TelephonyManager::class.java)
      manager?.isEnabled == true && telephony?.hasCarrierPrivileges() == true
    }

    AsyncFunction("install") { activationCode: String, promise: Promise ->
      install(activationCode, promise)
    }

    OnActivityResult { _, (requestCode) ->
      // Not every phone says so when its question is left without an answer.
      if (requestCode == QUESTION_REQUEST) clock.postDelayed({ fail() }, PATIENCE_AFTER_QUESTION)
    }

    OnDestroy {
      fail()
    }
  }

  private fun install(activationCode: String, promise: Promise) {
    val manager = manager
    if (manager == null || installation != null) {
      promise.reject("ERR_ESIM", "No eSIM can be installed now", null)
      return
    }
    installation = promise
    ContextCompat.registerReceiver(
      context,
      receiver,
      IntentFilter(ANSWER),
      ContextCompat.RECEIVER_NOT_EXPORTED
    )
    try {
      val profile = DownloadableSubscription.forActivationCode(activationCode)
      manager.downloadSubscription(profile, true, answerIntent())
    } catch (error: RuntimeException) {
      fail()
    }
  }

  /** The phone writes its answer into the intent. */
  private fun answerIntent(): PendingIntent {
    val mutable = if (Build.VERSION.SDK_INT < Build.VERSION_CODES.S) 0 else PendingIntent.FLAG_MUTABLE
    val intent = Intent(ANSWER).setPackage(context.packageName)
    return PendingIntent.getBroadcast(context, 0, intent, PendingIntent.FLAG_UPDATE_CURRENT or mutable)
  }

  private fun hear(resultCode: Int, answer: Intent) {
    when (resultCode) {
      EuiccManager.EMBEDDED_SUBSCRIPTION_RESULT_OK -> end()?.resolve(null)
      EuiccManager.EMBEDDED_SUBSCRIPTION_RESULT_RESOLVABLE_ERROR -> askUser(answer)
      else -> fail()
    }
  }

  private fun askUser(answer: Intent) {
    val activity = appContext.currentActivity
    try {
      if (activity == null) fail()
      else manager?.startResolutionActivity(activity, QUESTION_REQUEST, answer, answerIntent())
    } catch (error: Exception) {
      fail()
    }
  }

  private fun fail() {
    end()?.reject("ERR_ESIM", "The eSIM was not installed", null)
  }

  /** Gives the installation that was under way, once. */
  private fun end(): Promise? {
    val ended = installation ?: return null
    installation = null
    clock.removeCallbacksAndMessages(null)
    appContext.reactContext?.unregisterReceiver(receiver)
    return ended
  }
}
