/*
 * Builds a card that says location access is denied, with one button for the settings and one to
 * put the matter off. The table in fields() ties names to members, and makeLayout() supplies a
 * layout written in code, registered under the name that the constructor also gives its base
 * class. The constructor loads the view first and then sets texts and tap handlers, so that these
 * don't depend on how the controls were made. Taps go to a weakly held delegate.
 */
#include "iPhoneUI/ViewControllers/Destinations/LocationAccess/RZLocationPermissionDeniedAlertView.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RZRoundedRectButton.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

const SSVShippedLayout
    RZLocationPermissionDeniedAlertView::shippedLayout("RZLocationPermissionDeniedAlertView",
                                                       &RZLocationPermissionDeniedAlertView::makeLayout);

RZLocationPermissionDeniedAlertView::RZLocationPermissionDeniedAlertView(
    Weak<RZLocationPermissionDeniedAlertViewDelegate> delegate)
    : SSVContainerView("RZLocationPermissionDeniedAlertView")
{
    // Shared by the named action and the later button, so that both close in the same way. Once
    // the delegate is gone, it does nothing.
    const auto close = [delegate] {
        if (delegate)
            delegate->didTapOnLater();
    };
    addAction("closeAction", close);
    // The controls are null until the view is loaded, so the lines that use them have to stay
    // below this call.
    loadServerSideView();
    showTranslation(*descriptionLabel_, "ios_location_access_body_ipad");
    showTranslation(*openSettingsButton_, "ios_p2g_notifications_go_settings");
    openSettingsButton_->onTap([delegate] {
        if (delegate)
            delegate->didTapOnOpenSettings();
    });
    // The later button isn't a required field, so a layout may leave it out. The required controls
    // are used above without a check.
    if (!laterButton_)
        return;
    showTranslation(*laterButton_, "ios_destination_os_permission_no");
    laterButton_->onTap(close);
}

const Fields &RZLocationPermissionDeniedAlertView::fields() const
{
    // Built on the first call and shared between instances. That works because the entries point
    // to members of the class, not to the values of one object.
    static const Fields table = SSVContainerView::fields().with({
        field("faceLabel", &RZLocationPermissionDeniedAlertView::faceLabel_),
        field("descriptionLabel", &RZLocationPermissionDeniedAlertView::descriptionLabel_).required(),
        field("openSettingsButton", &RZLocationPermissionDeniedAlertView::openSettingsButton_).required(),
        field("laterButton", &RZLocationPermissionDeniedAlertView::laterButton_),
        field("modalVerticalPositionConstraint", &RZLocationPermissionDeniedAlertView::modalVerticalPositionConstraint_)
            .required(),
    });
    return table;
}

std::shared_ptr<UIView> RZLocationPermissionDeniedAlertView::makeLayout()
{
    faceLabel_ = labelWithCustomFont(resvanaFontWithSize(50), IconGlyph::outlinedSadFace, resvanaNavyBlueColor());
    descriptionLabel_ = std::make_shared<UILabel>();
    openSettingsButton_ = std::make_shared<RZRoundedRectButton>(Qt::white, resvanaBrightBlueColor());
    laterButton_ = std::make_shared<UIButton>(UIButtonType::System);
    descriptionLabel_->setFont(resvanaSubtitle());
    descriptionLabel_->setTextColor(resvanaGrayColor01());
    for (const auto &label : {faceLabel_, descriptionLabel_})
        label->setTextAlignment(TextAlignment::Center);
    // Zero means no limit on lines, so a long translation wraps instead of being cut off.
    descriptionLabel_->setNumberOfLines(0);
    openSettingsButton_->titleLabel()->setFont(resvanaBoldBubble());
    laterButton_->setTintColor(resvanaBrightBlueColor01());
    laterButton_->titleLabel()->setFont(resvanaSubtitle());
    return arrange();
}

std::shared_ptr<UIView> RZLocationPermissionDeniedAlertView::arrange()
{
    constexpr double margin = 16, buttonHeight = 44;
    auto root = std::make_shared<UIView>();
    const auto card = std::make_shared<UIView>();
    card->setBackgroundColor(Qt::white);
    addConstrainedSubviews(*root, {card});
    const std::vector<std::shared_ptr<UIView>> column{faceLabel_, descriptionLabel_, openSettingsButton_, laterButton_};
    LayoutYAnchor above = card->top();
    // Each view starts 16 below the one before it, and the first 16 below the top of the card. A
    // face label that ends at 76 puts the description at 92.
    for (const auto &view : column) {
        addConstrainedSubviews(*card, {view});
        activate({
            view->top() == above + margin,
            view->leading() == card->leading() + margin,
            view->trailing() == card->trailing() - margin,
        });
        above = view->bottom();
    }
    // Kept in a member because setModalPositionY() changes its constant. The bottom of the card
    // stays tied to the root, so in a root 600 high a constant of 200 leaves a card 400 high.
    modalVerticalPositionConstraint_ = card->top() == root->top();
    activate({
        modalVerticalPositionConstraint_,
        card->leading() == root->leading(),
        card->trailing() == root->trailing(),
        card->bottom() == root->bottom(),
        openSettingsButton_->height() >= buttonHeight,
        laterButton_->height() >= buttonHeight,
    });
    return root;
}

void RZLocationPermissionDeniedAlertView::setModalPositionY(double y)
{
    modalVerticalPositionConstraint_->setConstant(y);
    layoutIfNeeded();
}
