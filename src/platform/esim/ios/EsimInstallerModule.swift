import CoreTelephony
import ExpoModulesCore
import UIKit

/// Installs eSIM profiles, which Apple lets only apps with the right for it do.
public class EsimInstallerModule: Module {
  private let provisioning = CTCellularPlanProvisioning()

  public func definition() -> ModuleDefinition {
    Name("EsimInstaller")

    AsyncFunction("isSupported") { () -> Bool in
      self.provisioning.supportsCellularPlan()
    }

    AsyncFunction("install") { (activationCode: String, promise: Promise) in
      guard let request = self.readRequest(activationCode) else {
        promise.reject("ERR_ESIM", "The activation code can't be read")
        return
      }
      // The user may leave the app meanwhile.
      let task = UIApplication.shared.beginBackgroundTask()
      self.provisioning.addPlan(with: request) { result in
        if result == .success {
          promise.resolve()
        } else {
          promise.reject("ERR_ESIM", "The eSIM was not installed")
        }
        UIApplication.shared.endBackgroundTask(task)
      }
    }
    .runOnQueue(.main)
  }

  /// "LPA:1$address$matching id", and for some profiles "$object id".
  private func readRequest(_ activationCode: String) -> CTCellularPlanProvisioningRequest? {
    let parts = activationCode.components(separatedBy: "$")
    guard parts.count >= 3, parts[0].hasPrefix("LPA:") else { return nil }
    let request = CTCellularPlanProvisioningRequest()
    request.address = parts[1]
    request.matchingID = parts[2]
    if parts.count > 3, !parts[3].isEmpty {
      request.oid = parts[3]
    }
    return request
  }
}
