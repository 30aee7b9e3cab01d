/*
 * Builds the card about denied location access entirely in code. The constructor creates and
 * styles the controls, then calls arrange() to stack them in the card and tie the card to this
 * view. The view itself gets no background, so what lies behind it can show above the card once
 * setModalPositionY() has moved the card down.
 */
#include "iPhoneUI/ViewControllers/Destinations/RZLocationPermissionDeniedAlertView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RZRoundedRectButton.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// The controls are const members, so they have to be created in the initializer list. They are
// never null afterwards, and arrange() sets the position constraint before the constructor ends,
// so setModalPositionY() may be called right away.
RZLocationPermissionDeniedAlertView::RZLocationPermissionDeniedAlertView(
    Weak<RZLocationPermissionDeniedAlertViewDelegate> delegate)
    : card_(std::make_shared<UIView>()),
      faceLabel_(labelWithCustomFont(resvanaFontWithSize(50), QChar(0xB198), resvanaNavyBlueColor())),
      descriptionLabel_(std::make_shared<UILabel>()),
      openSettingsButton_(std::make_shared<RZRoundedRectButton>(Qt::white, resvanaBrightBlueColor())),
      laterButton_(std::make_shared<UIButton>(UIButtonType::System))
{
    card_->setBackgroundColor(Qt::white);
    descriptionLabel_->setText(translatedStringForTag("ios_location_access_body_ipad"));
    descriptionLabel_->setFont(resvanaSubtitle());
    descriptionLabel_->setTextColor(resvanaGrayColor01());
    for (const auto &label : {faceLabel_, descriptionLabel_})
        label->setTextAlignment(TextAlignment::Center);
    descriptionLabel_->setNumberOfLines(0);
    openSettingsButton_->setTitle(translatedStringForTag("ios_p2g_notifications_go_settings"));
    openSettingsButton_->titleLabel()->setFont(resvanaBoldBubble());
    // The handler captures the weak delegate, so the button doesn't keep its owner alive, and a
    // tap after the owner is gone does nothing.
    openSettingsButton_->onTap([delegate] {
        if (delegate)
            delegate->didTapOnOpenSettings();
    });
    laterButton_->setTitle(translatedStringForTag("ios_destination_os_permission_no"));
    laterButton_->setTintColor(resvanaBrightBlueColor01());
    laterButton_->titleLabel()->setFont(resvanaSubtitle());
    laterButton_->onTap([delegate] {
        if (delegate)
            delegate->didTapOnLater();
    });
    arrange();
}

void RZLocationPermissionDeniedAlertView::arrange()
{
    constexpr double margin = 16, buttonHeight = 44;
    addConstrainedSubviews(*this, {card_});
    const std::vector<std::shared_ptr<UIView>> column{faceLabel_, descriptionLabel_, openSettingsButton_, laterButton_};
    LayoutYAnchor above = card_->top();
    for (const auto &view : column) {
        // A view has to be in the card before constraints between the two are activated, because
        // they need a common ancestor.
        addConstrainedSubviews(*card_, {view});
        activate({
            view->top() == above + margin,
            view->leading() == card_->leading() + margin,
            view->trailing() == card_->trailing() - margin,
        });
        // Moves the reference down for the next view: if this one ends at 120, the next starts at
        // 136.
        above = view->bottom();
    }
    // Starts with a constant of 0, which lets the card fill the whole view. The bottom is fixed,
    // so raising the constant lowers the top edge and shrinks the card: 150 in a view 500 high
    // leaves 350.
    modalVerticalPositionConstraint_ = card_->top() == top();
    activate({
        modalVerticalPositionConstraint_,
        card_->leading() == leading(),
        card_->trailing() == trailing(),
        card_->bottom() == bottom(),
        openSettingsButton_->height() >= buttonHeight,
        laterButton_->height() >= buttonHeight,
    });
}

void RZLocationPermissionDeniedAlertView::setModalPositionY(double y)
{
    modalVerticalPositionConstraint_->setConstant(y);
    // Lays out at once instead of waiting for the next pass, so frames are current when this
    // returns.
    layoutIfNeeded();
}
