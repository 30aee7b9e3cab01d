/*
 * Fills the summary with the closing texts, and adds a bar button that does the same as the
 * summary's own button.
 */
#include "iPhoneUI/ViewControllers/PhotoReviews/Summary/RZPRDoneViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"

RZPRDoneViewController::RZPRDoneViewController(const QString &resvanaId)
    : RZPRSummaryViewController(resvanaId,
                                {.title = translatedStringForTag("photo_upload_thank_you"),
                                 .description = translatedStringForTag("photo_upload_confirmation_postconfirm_text"),
                                 .doneButton = translatedStringForTag("OK")})
{
    UINavigationItem &bar = navigationItem(*this);
    // Going back would lead to the confirmation, where the same photos could be submitted again.
    bar.setHidesBackButton(true);
    bar.setRightBarButtonItem(doneBarButton([this] { done(); }));
}
