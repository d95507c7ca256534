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

// Captures a view. The existing libraries draw canvases over everything on them, or let the parts of
// a translucent card show through each other, and they fail for pictures in the GPU's memory.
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
    // A canvas is a texture and can't be drawn into memory. During the capture, its parent shows a copy.
    for (canvas in canvases) {
      val copy = checkNotNull(canvas.bitmap) { "A canvas has not been drawn" }
      (canvas.parent as View).foreground = BitmapDrawable(view.resources, copy)
    }
    view.draw(MemoryCanvas(picture))
  } finally {
    for (canvas in canvases) {
      (canvas.parent as View).foreground = null
      // The capture has given the canvas an empty bitmap of its own size. This frees the memory.
      canvas.destroyDrawingCache()
    }
  }
  return picture
}

/** Shrinks in steps of one half. Each step reads only four pixels, so a larger one would skip pixels. */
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

/** Also draws pictures from the GPU's memory, where most loaded ones are. Android's own canvas rejects them. */
private class MemoryCanvas(picture: Bitmap) : Canvas(picture) {
  override fun drawBitmap(bitmap: Bitmap, from: Rect?, to: Rect, paint: Paint?) {
    val isOnCard = Build.VERSION.SDK_INT >= Build.VERSION_CODES.O && bitmap.config == Bitmap.Config.HARDWARE
    super.drawBitmap(if (isOnCard) bitmap.copy(Bitmap.Config.ARGB_8888, false) else bitmap, from, to, paint)
  }
}
