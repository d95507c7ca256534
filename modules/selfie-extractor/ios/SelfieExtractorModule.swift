import CoreImage.CIFilterBuiltins
import ExpoModulesCore
import Vision

public class SelfieExtractorModule: Module {
  public func definition() -> ModuleDefinition {
    Name("SelfieExtractor")

    // Has its own queue. On the one that all Expo modules share, files and the sign-in would wait.
    AsyncFunction("cutOut") { (photo: URL, target: URL) -> Bool in
      guard let picture = CIImage(contentsOf: photo) else {
        throw Exception(name: "UnreadablePhoto", description: "The photo can't be opened")
      }
      let request = VNGeneratePersonSegmentationRequest()
      request.qualityLevel = .accurate
      request.outputPixelFormat = kCVPixelFormatType_OneComponent8
      try VNImageRequestHandler(ciImage: picture).perform([request])
      guard let found = request.results?.first?.pixelBuffer, showsSomebody(found) else {
        return false
      }

      // No colour space, because the mask's values are probabilities, not colours.
      let mask = CIImage(cvPixelBuffer: found, options: [.colorSpace: NSNull()])
      let filter = CIFilter.blendWithRedMask()
      filter.inputImage = picture
      filter.backgroundImage = CIImage.empty()
      filter.maskImage = mask.transformed(by: CGAffineTransform(
        scaleX: picture.extent.width / mask.extent.width,
        y: picture.extent.height / mask.extent.height
      ))
      guard let cutOut = filter.outputImage?.cropped(to: picture.extent),
        let colors = CGColorSpace(name: CGColorSpace.sRGB) else {
        throw Exception(name: "UndrawnPhoto", description: "The person can't be drawn")
      }
      try CIContext().writePNGRepresentation(of: cutOut, to: target, format: .RGBA8, colorSpace: colors)
      return true
    }.runOnQueue(.global(qos: .userInitiated))
  }
}

/// Without a person in the photo, the system still returns a mask, but it is almost empty.
private func showsSomebody(_ mask: CVPixelBuffer) -> Bool {
  CVPixelBufferLockBaseAddress(mask, .readOnly)
  defer { CVPixelBufferUnlockBaseAddress(mask, .readOnly) }
  guard let start = CVPixelBufferGetBaseAddress(mask) else {
    return false
  }
  let width = CVPixelBufferGetWidth(mask)
  let height = CVPixelBufferGetHeight(mask)
  let rowLength = CVPixelBufferGetBytesPerRow(mask)
  var sure = 0
  for row in 0..<height {
    let points = UnsafeRawBufferPointer(start: start + row * rowLength, count: width)
    sure += points.reduce(0) { count, point in point > 127 ? count + 1 : count }
  }
  return sure > width * height / 1000
}
