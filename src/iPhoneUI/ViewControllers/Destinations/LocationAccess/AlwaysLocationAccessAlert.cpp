/*
 * Asks for location access in the background and passes the answer to the callback as true or
 * false. The image and message are the same in both forms of the alert, and an experiment variant
 * picks the form: 0 builds a custom alert that is shown by itself, while another value builds a
 * popup presented from the visible view controller. Both forms end in the same two handlers.
 */
#include "iPhoneUI/ViewControllers/Destinations/LocationAccess/AlwaysLocationAccessAlert.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIImageView.h"
#include "UI/Presentation/Alerts/RZCustomAlertViewController.h"
#include "UI/Presentation/Popups/RZPopupAlertController.h"
#include "UI/Presentation/Popups/RZPopupController.h"
#include "UI/Presentation/VisibleViewController.h"

void AlwaysLocationAccessAlert::show(std::function<void(bool)> chosen)
{
    const UIImage image = UIImage::named("pointOfInterestOnMap");
    const QString message = translatedStringForTag("ios_destination_os_permission_header");
    // The handlers keep their own copy of the callback, because a tap can come after show() has
    // returned. The parameter pack lets one lambda serve both action classes, whose handlers may
    // pass different arguments.
    const auto accept = [chosen](auto &...) { chosen(true); };
    const auto decline = [chosen](auto &...) { chosen(false); };

    if (trackVariant("ios_shared_popup_component_image_alerts") == 0) {
        const auto alert = std::make_shared<RZCustomAlertViewController>(message);
        alert->setCustomView(std::make_shared<UIImageView>(image));
        alert->addAction(std::make_shared<RZCustomAlertAction>(
            translatedStringForTag("ios_destination_os_permission_use"), RZCustomAlertActionStyle::Main, accept));
        alert->addAction(std::make_shared<RZCustomAlertAction>(
            translatedStringForTag("ios_destination_os_permission_no"), RZCustomAlertActionStyle::Secondary, decline));
        alert->show();
    } else if (const auto visible = currentlyVisibleViewController()) {
        // The popup needs a controller to present it. With none visible, nothing is shown and the
        // callback doesn't run.
        const auto content = std::make_shared<RZPopupAlertController>(image, message);
        const auto preferred =
            std::make_shared<RZPopupAction>(translatedStringForTag("ios_p2g_notifications_go_settings"), accept, true);
        content->setPopupActions({preferred,
                                  std::make_shared<RZPopupAction>(
                                      translatedStringForTag("ios_p2g_notifications_no_thanks"), decline, true)});
        content->setPreferredPopupAction(preferred);
        visible->presentViewController(std::make_shared<RZPopupController>(content), true);
    }
}
