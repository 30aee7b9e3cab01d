/*
 * Stacks three text buttons and decides which of them show. The constructor binds the handlers and
 * styles once, while update sets the texts and visibility, so it has to run before the view is
 * first shown and again when the language, the account or the previous trips change.
 */
#include "iPhoneUI/ViewControllers/Trips/Base/ResvanasListNoDataButtonsView.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/RZTabBarController.h"
#include "UI/ViewUtilities/ImageDrawing.h"

static std::shared_ptr<UIButton> makeTextButton(const std::function<void()> &handler)
{
    const auto button = std::make_shared<UIButton>();
    button->titleLabel()->setFont(resvanaSubtitle());
    button->setTitleColor(resvanaBrightBlueColor());
    button->setTitleColor(resvanaBrightBlueColor01(), StateHighlighted);
    button->onTap(handler);
    // One step below required, so the height of 44 can give way to a required constraint, such as
    // the zero height a stack view gives a hidden button.
    activate({(button->height() == 44).withPriority(UILayoutPriorityRequired - 1)});
    return button;
}

ResvanasListNoDataButtonsView::ResvanasListNoDataButtonsView(const Handlers &handlers)
    : signInButton_(makeTextButton(handlers.signIn)),
      viewPreviousTripButton_(makeTextButton(handlers.viewPreviousTrip)),
      importResvanaButton_(makeTextButton(handlers.importResvana))
{
    signInButton_->titleLabel()->setFont(resvanaSubtitleMedium());
    signInButton_->setTitleColor(Qt::white);
    signInButton_->setTitleColor(resvanaGrayColor03(), StateHighlighted);
    signInButton_->setBackgroundImage(imageFromColor(resvanaBrightBlueColor()));
    signInButton_->layer()->setCornerRadius(5);
    // The corner radius alone does not cut the background image, so clipping is needed for round
    // corners.
    signInButton_->setClipsToBounds(true);
    addFillingSubview(*this, columnOf({signInButton_, viewPreviousTripButton_, importResvanaButton_}, 10));
}

void ResvanasListNoDataButtonsView::update(bool isSignedIn, bool hasPreviousTrips)
{
    showTranslation(*signInButton_, "sign_in");
    showTranslation(*viewPreviousTripButton_, "ios_pb_trips_previous_cta");
    showTranslation(*importResvanaButton_, "ios_import_your_resvana");
    signInButton_->setHidden(isSignedIn);
    // Needs both previous trips and the tab layout. The import button is never hidden.
    viewPreviousTripButton_->setHidden(!hasPreviousTrips || !RZTabBarController::isTabControllerDisplay());
}
