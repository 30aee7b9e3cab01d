/*
 * Acts on the server's verdict about the auth token in the start-up response. RZAuthTokenValidator
 * turns the raw part of the response into a validation. An invalid token is discarded and the user
 * may be offered to sign in again, while a mere message leaves the token alone.
 */
#include "Shell/RZGetAppUpdateAuthTokenHandler.h"

#include "Core/Account/RZAuthTokenValidator.h"
#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Responses/Application/RZJSONGetAppUpdate.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/EventLog.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Presentation/Alerts/AlertWindow.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

static void presentUserLoginViewController()
{
    // This must come before the visible screen is looked up, or the sign-in could be opened on top
    // of a question.
    cancelQuestions(); // they would cover the screen
    if (const auto screen = RZUI::shared().visibleScreen())
        open(*screen, SignInRoute{});
}

static void offerSignIn(const RZAuthTokenValidatorResponse &validation)
{
    showMessage(validation.localizedMessage, validation.localizedTitle, translatedStringForTag("cancel"),
                {translatedStringForTag("login")}, [](int button) {
                    // Button 0 is the cancel button, and 1 is the first of the other buttons, here
                    // the login.
                    if (button == 0) {
                        EventLog::skrell("invalid_auth_token_action_dismiss");
                    } else if (button == 1) {
                        presentUserLoginViewController();
                        EventLog::skrell("invalid_auth_token_action_engage");
                    }
                });
}

void RZGetAppUpdateAuthTokenHandler::handleMappedResponse(const RZJSONGetAppUpdate &response)
{
    const auto [validation, error] =
        RZAuthTokenValidator::processAuthTokenValidationWithMappedResponse(response.auth_token_validation.get());
    // An error is only logged. Whether the method goes on depends on the validation alone.
    if (error)
        EventLog::skrell("invalid_auth_token_validation_format", error);
    if (!validation)
        return;
    if (validation->status == RZAuthTokenValidatorResponse::Invalid) {
        // The token goes before the user is asked, so cancelling the question doesn't keep the
        // user signed in. Without texts the sign-out happens silently.
        RZUserProfileService::instance().invalidateAuthToken();
        if (validation->hasTexts())
            offerSignIn(*validation);
    } else if (validation->status == RZAuthTokenValidatorResponse::ShowMessage && validation->hasTexts()) {
        showMessage(validation->localizedMessage, validation->localizedTitle);
    }
}
