/*
 * Fills a two-column row: the Lumaro teaser and the policies on the leading side, three tinted
 * boxes on the other. Policies and facilities are web pages that load asynchronously, so the row's
 * height isn't known yet when setupWithHotel() returns. Each finished load and each change of
 * width leads to updateHeight(), which measures both pages, fixes their height constraints and
 * reports the total through the callback. The constructor runs arrange() first, because it creates
 * the containers and constraints that the other methods change.
 */
#include "UI/PropertyPage/Description/OldHotelPoliciesCell.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelCheckIn.h"
#include "Core/DataModel/Hotel/HotelFacilities.h"
#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/DataModel/Payments/AcceptedCreditCardsFormatting.h"
#include "Core/DataModel/Policies/HotelPolicies.h"
#include "Core/PropertyPage/PaymentClarity.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Web/UIWebView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/Benefits/RZLumaroBenefitsView.h"
#include "UI/Loyalty/RZLumaroTubeIcon.h"
#include "UI/PropertyPage/Description/PropertyHTML.h"

static constexpr double policiesRowMargin = 25;

static std::shared_ptr<UILabel> boxTextLabel()
{
    return styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0);
}

static std::shared_ptr<UILabel> boxTitleLabel(TranslationTag title)
{
    auto label = styledLabel(title, resvanaHeader2(), resvanaNavyBlueColor(), 0);
    label->setAccessibilityTraits(TraitHeader);
    return label;
}

static std::shared_ptr<UIView> boxOf(std::vector<std::shared_ptr<UIView>> lines)
{
    auto box = withMargins(columnOf(std::move(lines), 6), {12, 12, 12, 12});
    box->setBackgroundColor(resvanaNavyBlueColor05());
    box->layer()->setCornerRadius(6);
    return box;
}

static QString orDash(const QString &text)
{
    return text.isEmpty() ? QStringLiteral("-") : text;
}

OldHotelPoliciesCell::OldHotelPoliciesCell()
    : policiesWebView_(std::make_shared<UIWebView>()), facilitiesWebView_(std::make_shared<UIWebView>()),
      checkinContentLabel_(boxTextLabel()), checkoutContentLabel_(boxTextLabel()),
      creditCardContentLabel_(boxTextLabel()), lumaroImageView_(std::make_shared<UIImageView>()),
      lumaroBenefitsLegendView_(std::make_shared<RZLumaroBenefitsView>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setClipsToBounds(true);
    // Both pages report their finished loads to this cell. They are shown at full height and need
    // no scrolling of their own, so they take no touches.
    for (const auto &webView : {policiesWebView_, facilitiesWebView_}) {
        webView->setDelegate(this);
        webView->setUserInteractionEnabled(false);
        webView->setBackgroundColor(Qt::transparent);
    }
    arrange();
}

void OldHotelPoliciesCell::arrange()
{
    using enum UIStackViewAlignment;
    lumaroTeaser_ = columnOf({columnOf({lumaroImageView_}, 0, Leading), lumaroBenefitsLegendView_});
    creditCardContainerView_ = boxOf({boxTitleLabel("accepted_creditcards"_tag), creditCardContentLabel_});
    const auto facilities = boxOf({boxTitleLabel("hotel_facilities"_tag), facilitiesWebView_});
    const auto times = boxOf(
        {boxTitleLabel("check_in"_tag), checkinContentLabel_, boxTitleLabel("check_out"_tag), checkoutContentLabel_});
    const auto boxes = columnOf({facilities, times, creditCardContainerView_}, 15);
    // Top alignment lets the shorter column keep its own height instead of being stretched or
    // centred.
    columns_ = rowOf({columnOf({lumaroTeaser_, policiesWebView_}, 15), boxes}, 20, Top);
    // Placeholders until the pages have loaded; updateHeight() sets the real constants.
    policiesHeight_ = policiesWebView_->height() == 1;
    facilitiesHeight_ = facilitiesWebView_->height() == 1;

    addConstrainedSubviews(*contentView(), {columns_});
    // Nothing ties the columns to the bottom of the row. They take the height of their content,
    // and updateHeight() derives the row's height from their lower edge.
    activate({
        columns_->top() == contentView()->top() + policiesRowMargin,
        columns_->leading() == contentView()->leading() + 20,
        columns_->trailing() == contentView()->trailing() - 20,
        boxes->width() == 249,
        policiesHeight_,
        facilitiesHeight_,
    });
}

void OldHotelPoliciesCell::setupWithHotel(const Hotel &hotel)
{
    checkinContentLabel_->setText(orDash(checkInString(hotel)));
    checkoutContentLabel_->setText(orDash(checkOutString(hotel)));
    setupCreditCardPolicy(hotel);
    setupLumaroTeaser(hotel);
    facilitiesWebView_->loadHTMLString(propertyHTML(groupedFacilitiesDescription(hotel), resvanaBody().pointSize()));
    policiesWebView_->loadHTMLString(propertyHTML(policiesDescription(hotel), resvanaBody().pointSize()));
    trackPaymentPoliciesShown(hotel);
}

void OldHotelPoliciesCell::setupCreditCardPolicy(const Hotel &hotel)
{
    const QString cards =
        AcceptedCreditCardsFormatting::acceptedCreditCardsStringForCreditCardTypes(payableCreditCards(hotel));
    // The dash is applied to the joined text, so it appears only when there is neither a card nor
    // a preauthorisation text.
    creditCardContentLabel_->setText(orDash(joinedNonEmpty({cards, preauthorizePolicyString(hotel)}, "\n\n")));
    // Set in both directions on each call, so a box hidden for one property comes back for the
    // next.
    creditCardContainerView_->setHidden(hidesAcceptedCards(hotel));
}

void OldHotelPoliciesCell::setupLumaroTeaser(const Hotel &hotel)
{
    constexpr double iconHeight = 22;
    // Either freebies or a Lumaro deal is enough to show the teaser. When it is hidden, the icon
    // and the benefits below keep their old content, which nobody sees.
    lumaroTeaser_->setHidden(!RZLumaroFreebiesHelper::freebiesAvailableForHotel(hotel) && !hotel.isLumaroDeal);
    if (lumaroTeaser_->isHidden())
        return;
    lumaroImageView_->setImage(teaserIconForHotel(hotel, iconHeight));
    // The pin's position is worked out from the icon, so the image has to be set first.
    lumaroBenefitsLegendView_->setPinPositionX(lumaroPlateOffset(lumaroImageView_->image()));
    lumaroBenefitsLegendView_->setHotel(hotel, hotel.isLumaroDeal);
}

// Measures again only when the width differs from the last one, because the texts then wrap
// differently. The new width is stored during the comparison, so the layouts that updateHeight()
// causes at the same width queue nothing more.
void OldHotelPoliciesCell::layoutSubviews()
{
    UITableViewCell::layoutSubviews();
    // Deferred, because the table can't change a row's height during its layout.
    if (std::exchange(measuredWidth_, bounds().width()) != bounds().width())
        DispatchQueue::main().async(guarded(this, [this] { updateHeight(); }));
}

void OldHotelPoliciesCell::updateHeight()
{
    // A page is at least as tall as its web view.
    policiesHeight_->setConstant(1);
    facilitiesHeight_->setConstant(1);
    // Applies the height of 1 before measuring. Otherwise a text that shrinks from 400 to 250
    // points would still measure 400, and the row could only grow.
    layoutIfNeeded();
    policiesHeight_->setConstant(policiesWebView_->scrollView()->contentSize().height());
    facilitiesHeight_->setConstant(facilitiesWebView_->scrollView()->contentSize().height());
    // Gives the columns their final frame, which the callback's height is read from. The frame
    // already includes the upper margin, so only the lower one is added: a bottom edge at 310.4
    // gives 311 + 25 = 336.
    layoutIfNeeded();
    if (requiresHeight_)
        requiresHeight_(std::ceil(columns_->frame().bottom()) + policiesRowMargin);
}
