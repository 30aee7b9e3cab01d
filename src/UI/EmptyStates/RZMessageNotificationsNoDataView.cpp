/*
 * Stacks an icon, a title and a subtitle over a column of two buttons and, on request, a footer.
 * The constructor builds both columns and hides the buttons. setButtonsHidden() and showFooter()
 * change what is below the texts, and both end in updateMargins(), because the gaps depend on
 * which of these parts are there. The free functions prepare a view for a failed load and a title
 * with a greeting.
 */
#include "UI/EmptyStates/RZMessageNotificationsNoDataView.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/Localization/Strings/AccountStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/EmptyStates/RZNotificationCenterFooterView.h"

static constexpr double horizontalMargin = 45, buttonHeight = 44;

std::shared_ptr<UIView> failedLoadView(const UIImage &icon, std::function<void()> retry)
{
    const auto view = std::make_shared<RZMessageNotificationsNoDataView>(
        icon, translatedStringForTag("network_error"), translatedStringForTag("network_error_message"));
    view->firstButton()->setTitle(translatedStringForTag("try_again"));
    view->firstButton()->onTap(std::move(retry));
    // Hides this button by itself; the next call then shows the column that holds both, so that
    // just the first appears.
    view->secondButton()->setHidden(true);
    view->setButtonsHidden(false);
    return view;
}

AttributedString titleGreetingUser(const QString &text)
{
    AttributedString title;
    // With a name, the greeting gets its own line in the heavier font. Without one, the title is
    // the text alone, with no empty line above it.
    if (const QString name = signedInProfile().firstName; !name.isEmpty())
        title = {localizedIosNewMnHelloUn(name) + '\n', {.font = resvanaHeading1()}};
    title.append({text, {.font = resvanaHeading1Light()}});
    return title;
}

RZMessageNotificationsNoDataView::RZMessageNotificationsNoDataView(const UIImage &icon, const AttributedString &title,
                                                                   const QString &subtitle)
    : firstButton_(std::make_shared<UIButton>()), secondButton_(std::make_shared<UIButton>())
{
    const auto iconImageView = std::make_shared<UIImageView>(icon);
    iconImageView->setContentMode(UIViewContentMode::Center);
    iconImageView->setIsAccessibilityElement(false);
    const auto titleLabel = centeredLabel({}, resvanaHeading1Light(), resvanaNavyBlueColor());
    titleLabel->setAttributedText(title);
    titleLabel->setAccessibilityTraits(TraitHeader);
    const auto subtitleLabel = centeredLabel(subtitle, resvanaSubtitleLight(), resvanaGrayColor01());
    for (const auto &button : {firstButton_, secondButton_}) {
        button->setTitleColor(resvanaBrightBlueColor());
        activate({button->height() == buttonHeight});
    }

    texts_ = columnOf({iconImageView, titleLabel, subtitleLabel}, 25);
    buttons_ = columnOf({firstButton_, secondButton_});
    buttons_->setHidden(true);
    for (const auto &part : {texts_, buttons_})
        part->setLayoutMarginsRelativeArrangement(true);
    parts_ = columnOf({texts_, buttons_});
    addConstrainedSubviews(*this, {parts_});
    // Centring together with the limit at the top keeps the content inside at the bottom too, so
    // this view has to be at least as tall as its content.
    activate({
        parts_->leading() == leading(),
        parts_->trailing() == trailing(),
        parts_->top() >= top(),
        parts_->centerY() == centerY(),
    });
    updateMargins();
}

void RZMessageNotificationsNoDataView::setButtonsHidden(bool hidden)
{
    buttons_->setHidden(hidden);
    updateMargins();
}

void RZMessageNotificationsNoDataView::showFooter(std::function<void()> settingsTapHandler)
{
    // A second call changes nothing: the first footer stays, with its first handler.
    if (trackVariant("destos_notification_settings_button") != 1 || footer_)
        return;
    footer_ = std::make_shared<RZNotificationCenterFooterView>(std::move(settingsTapHandler));
    activate({footer_->height() == RZNotificationCenterFooterView::height});
    parts_->addArrangedSubview(footer_);
    updateMargins();
}

void RZMessageNotificationsNoDataView::updateMargins()
{
    const bool hasButtons = !buttons_->isHidden();
    // The space below the texts is 20 if buttons follow, 25 if the footer follows directly, and 35
    // if the texts come last.
    texts_->setLayoutMargins({30, horizontalMargin, hasButtons ? 20.0 : footer_ ? 25 : 35, horizontalMargin});
    buttons_->setLayoutMargins({0, horizontalMargin, footer_ ? 25.0 : 20, horizontalMargin});
}
