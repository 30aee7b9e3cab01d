/*
 * Holds two contents in the same place, an invitation with a button and a line of thanks, and
 * shows one of them at a time. The constructor builds both and starts with the invitation. The
 * guest and hotel names are filled in separately, in any order, and setShowsThankYou switches
 * between the contents without touching the texts.
 */
#include "UI/Reviews/Rows/RZReviewYourStayTableViewCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZReviewYourStayTableViewCell::RZReviewYourStayTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), nameLabel_(centeredLabel({}, resvanaTitle(), resvanaGrayColor01())),
      messageLabel_(centeredLabel({}, resvanaSubtitle(), resvanaGrayColor())),
      thankYouLabel_(centeredLabel("ios_thank_you_for_rating_your_stay"_tag, resvanaSubtitle(), resvanaGrayColor()))
{
    constexpr double margin = 16;
    setBackgroundColor(resvanaGrayColor05());
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setIsAccessibilityElement(false); // the button is one

    const auto reviewButton = std::make_shared<UIButton>();
    reviewButton->setTitle(translatedStringForTag("ios_rate_your_stay"));
    reviewButton->setTitleColor(resvanaBrightBlueColor());
    reviewButton->titleLabel()->setFont(resvanaSubtitle());
    reviewButton->setContentEdgeInsets({10, 10, 10, 10});
    // The handler is looked up at the time of the tap, so the owner can set or replace it after
    // construction. Without one a tap does nothing.
    reviewButton->onTap([this] {
        if (tapHandler)
            tapHandler();
    });
    // Made in the body because it needs the button, which is why this member isn't const like the
    // labels.
    invitation_ = columnOf({nameLabel_, messageLabel_, reviewButton}, 1, UIStackViewAlignment::Center);
    addFillingSubview(*contentView(), invitation_, {20, margin, 8, margin});
    // It takes the place of the invitation, so the row keeps its height.
    addFillingSubview(*contentView(), thankYouLabel_, {0, margin, 0, margin});
    // Has to come after the invitation is made, since it uses that pointer.
    setShowsThankYou(false);
}

void RZReviewYourStayTableViewCell::setGuestName(const QString &name)
{
    nameLabel_->setText(translatedStringForTag("ios_hotel_review_cta_greetings", name));
    // Without a name the whole greeting is hidden, so that it isn't shown with a hole in it. A
    // later name brings it back.
    nameLabel_->setHidden(name.isEmpty());
}

void RZReviewYourStayTableViewCell::setHotelName(const QString &name)
{
    messageLabel_->setText(translatedStringForTag("ios_hotel_review_cta_text", name));
}

void RZReviewYourStayTableViewCell::setShowsThankYou(bool shows)
{
    // Both are set on each call, so exactly one is visible whatever was shown before.
    invitation_->setHidden(shows);
    thankYouLabel_->setHidden(!shows);
}
