package kovira.instagramshare

import android.content.Intent
import android.net.Uri
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

// Opens Instagram with a file. Expo's intent launcher can't, because it sends the stream as text and not as a Uri.
class InstagramShareModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("InstagramShare")

    AsyncFunction("sharePhoto") { uri: String -> send(uri, "image/*") }
    AsyncFunction("shareVideo") { uri: String -> send(uri, "video/*") }
  }

  private fun send(uri: String, type: String) {
    val intent = Intent(Intent.ACTION_SEND)
      .setPackage("com.instagram.android")
      .setType(type)
      .putExtra(Intent.EXTRA_STREAM, Uri.parse(uri))
      .addFlags(Intent.FLAG_GRANT_READ_URI_PERMISSION)
    appContext.throwingActivity.startActivity(intent)
  }
}
