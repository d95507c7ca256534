package kovira.selfieextractor

import android.graphics.Bitmap
import android.graphics.BitmapFactory
import com.google.android.gms.tasks.Tasks
import com.google.mlkit.vision.common.InputImage
import com.google.mlkit.vision.segmentation.Segmentation
import com.google.mlkit.vision.segmentation.selfie.SelfieSegmenterOptions
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File
import java.net.URI
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.withContext

class SelfieExtractorModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("SelfieExtractor")

    // Has its own dispatcher. On the queue that all Expo modules share, files and the sign-in would wait.
    AsyncFunction("cutOut") Coroutine { photo: URI, target: URI ->
      withContext(Dispatchers.Default) { cutOut(File(photo), File(target)) }
    }
  }
}

/** Returns false if nobody is in the photo. */
private fun cutOut(photo: File, target: File): Boolean {
  val picture = BitmapFactory.decodeFile(photo.path) ?: throw CodedException("The photo can't be opened")
  val shares = findPerson(picture)
  val isSomebody = shares.count { it > 0.5f } > shares.size / 1000
  if (isSomebody) {
    val cutOut = withOpacity(picture, shares)
    target.outputStream().use { cutOut.compress(Bitmap.CompressFormat.PNG, 100, it) }
  }
  return isSomebody
}

/** Returns for each pixel the probability that it belongs to a person, row by row. */
private fun findPerson(picture: Bitmap): FloatArray {
  val options = SelfieSegmenterOptions.Builder().setDetectorMode(SelfieSegmenterOptions.SINGLE_IMAGE_MODE).build()
  return Segmentation.getClient(options).use { segmenter ->
    val mask = Tasks.await(segmenter.process(InputImage.fromBitmap(picture, 0)))
    FloatArray(mask.width * mask.height).also { mask.buffer.asFloatBuffer().get(it) }
  }
}

private fun withOpacity(picture: Bitmap, shares: FloatArray): Bitmap {
  val pixels = IntArray(shares.size)
  picture.getPixels(pixels, 0, picture.width, 0, 0, picture.width, picture.height)
  for (at in pixels.indices) {
    // Pixels with a low probability are removed. They would surround the person like a veil.
    val share = ((shares[at] - 0.3f) / 0.5f).coerceIn(0f, 1f)
    val opacity = ((pixels[at] ushr 24) * share).toInt()
    pixels[at] = (opacity shl 24) or (pixels[at] and 0xFFFFFF)
  }
  return Bitmap.createBitmap(pixels, picture.width, picture.height, Bitmap.Config.ARGB_8888)
}
