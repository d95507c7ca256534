package kovira.viewcapture

import android.graphics.Bitmap
import android.graphics.Canvas
import android.graphics.Paint
import android.graphics.Rect
import android.graphics.drawable.BitmapDrawable
import android.os.Build
import android.view.TextureView
import android.view.View
import android.view.ViewGroup
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File
import java.net.URI
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.withContext

// The libraries for this draw canvases over all that lies on them, or let the parts of a translucent card show through
// each other, and fail on pictures that lie on the graphics card.
class ViewCaptureModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("ViewCapture")

    AsyncFunction("capture") Coroutine { tag: Int, width: Int, height: Int, file: URI ->
      val picture = withContext(Dispatchers.Main) {
        pictureOf(checkNotNull(appContext.findView<View>(tag)) { "The view to capture is gone" })
      }
      withContext(Dispatchers.IO) {
        val sized = sizedTo(picture, width, height)
        File(file).outputStream().use {
          check(sized.compress(Bitmap.CompressFormat.PNG, 100, it)) { "The picture could not be written" }
        }
      }
    }
  }
}

private fun pictureOf(view: View): Bitmap {
  val picture = Bitmap.createBitmap(view.width, view.height, Bitmap.Config.ARGB_8888)
  val canvases = canvasesIn(view)
  try {
    // A canvas is a texture, which only the screen can show. Meanwhile the view right around it wears a copy.
    for (canvas in canvases) {
      val copy = checkNotNull(canvas.bitmap) { "A canvas has not been drawn" }
      (canvas.parent as View).foreground = BitmapDrawable(view.resources, copy)
    }
    view.draw(MemoryCanvas(picture))
  } finally {
    for (canvas in canvases) {
      (canvas.parent as View).foreground = null
      // Drawing it into memory has given it an empty copy of its own size, which it would keep.
      canvas.destroyDrawingCache()
    }
  }
  return picture
}

/** By halves, because one step looks at four pixels only: a third of the size would be every third pixel. */
private fun sizedTo(picture: Bitmap, width: Int, height: Int): Bitmap {
  var sized = picture
  while (sized.width >= 2 * width && sized.height >= 2 * height) {
    sized = Bitmap.createScaledBitmap(sized, sized.width / 2, sized.height / 2, true)
  }
  return Bitmap.createScaledBitmap(sized, width, height, true)
}

private fun canvasesIn(view: View): List<TextureView> = when {
  view.visibility != View.VISIBLE || view.width == 0 || view.height == 0 -> emptyList()
  view is TextureView -> listOf(view)
  view is ViewGroup -> (0 until view.childCount).flatMap { canvasesIn(view.getChildAt(it)) }
  else -> emptyList()
}

/** Android refuses to draw into memory what lies on the graphics card, as most pictures do that a view has loaded. */
private class MemoryCanvas(picture: Bitmap) : Canvas(picture) {
  override fun drawBitmap(bitmap: Bitmap, from: Rect?, to: Rect, paint: Paint?) {
    val isOnCard = Build.VERSION.SDK_INT >= Build.VERSION_CODES.O && bitmap.config == Bitmap.Config.HARDWARE
    super.drawBitmap(if (isOnCard) bitmap.copy(Bitmap.Config.ARGB_8888, false) else bitmap, from, to, paint)
  }
}
