package sa.tavro.textmessages

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import androidx.core.content.ContextCompat
import androidx.core.content.IntentCompat
import com.google.android.gms.auth.api.phone.SmsRetriever
import com.google.android.gms.common.api.CommonStatusCodes
import com.google.android.gms.common.api.Status

/** Hears what Google's services say of text messages, and of nobody else. */
internal class MessageReceiver(
  private val onMessage: (Intent) -> Unit,
  private val onTimeout: () -> Unit
) : BroadcastReceiver() {
  private var context: Context? = null

  fun register(context: Context) {
    if (this.context != null) return
    this.context = context
    ContextCompat.registerReceiver(
      context,
      this,
      IntentFilter(SmsRetriever.SMS_RETRIEVED_ACTION),
      SmsRetriever.SEND_PERMISSION,
      null,
      ContextCompat.RECEIVER_EXPORTED
    )
  }

  fun unregister() {
    context?.unregisterReceiver(this)
    context = null
  }

  override fun onReceive(context: Context, intent: Intent) {
    val status = IntentCompat.getParcelableExtra(intent, SmsRetriever.EXTRA_STATUS, Status::class.java)
    when (status?.statusCode) {
      CommonStatusCodes.SUCCESS -> onMessage(intent)
      CommonStatusCodes.TIMEOUT -> onTimeout()
    }
  }
}
