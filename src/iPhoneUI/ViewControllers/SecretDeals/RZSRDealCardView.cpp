/*
 * Draws a deal as a card: the photo with a sale tag on it, and below it a row with the names and
 * the price. configureWithDeal refills the card for another deal and takes the finished price text
 * from a shared cache, so scrolling doesn't format the same price again. A photo is loaded anew
 * only if its address changed or its loading was stopped by prepareForReuse. The card doesn't fix
 * the photo's height; whoever sizes the card should use usualHeight.
 */
#include "iPhoneUI/ViewControllers/SecretDeals/RZSRDealCardView.h"

#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Support/RuntimeCache.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/Labels/TrailingAlignment.h"
#include "UI/DesignSystem/Properties/RZSaleTagView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/TextSizeConstraint.h"
#include "UI/Images/URLImageView.h"

static constexpr double photoHeight = 138, textHeight = 72;

RZSRDealCardView::RZSRDealCardView()
    : hotelThumbnailImageView_(std::make_shared<URLImageView>()), saleTagView_(std::make_shared<RZSaleTagView>()),
      hotelTitleLabel_(std::make_shared<RZInsetLabel>()), priceLabel_(std::make_shared<RZInsetLabel>())
{
    setBackgroundColor(Qt::white);
    layer()->setBorderColor(colorWithHexColor(0xcfcfce));
    // One physical pixel: 0.5 points on a screen of scale 2.
    layer()->setBorderWidth(1 / UIScreen::main().scale());
    layer()->setCornerRadius(2);
    hotelThumbnailImageView_->setFill(true);
    hotelThumbnailImageView_->setCornerRadius(2);
    for (const auto &label : {hotelTitleLabel_, priceLabel_})
        label->setTextInsets({10, 10, 10, 10});
    hotelTitleLabel_->setNumberOfLines(0);
    // Enough for the former price, the price and the nights that priceStringForDeal can give.
    priceLabel_->setNumberOfLines(3);
    priceLabel_->setTextColor(resvanaNavyBlueColor());
    // The price keeps its width, and long names wrap in the space that is left, as the title has
    // no limit of lines.
    keepNaturalWidth(*priceLabel_);

    const auto texts = rowOf({hotelTitleLabel_, priceLabel_}, 0, UIStackViewAlignment::Top);
    addFillingSubview(*this, columnOf({hotelThumbnailImageView_, texts}));
    addConstrainedSubviews(*this, {saleTagView_});
    // The 0 is a placeholder for the height the function supplies, which scales with the text
    // size. The photo takes what remains of the card.
    activate({
        withTextSize(texts->height() == 0, [] { return scaledFontSizeForSize(textHeight); }),
        saleTagView_->trailing() == hotelThumbnailImageView_->trailing() - 10,
        saleTagView_->bottom() == hotelThumbnailImageView_->bottom() - 5,
    });
}

double RZSRDealCardView::usualHeight()
{
    // Must match the constraints in the constructor. At the unscaled size this is 138 + 72 = 210;
    // if the text part scales to 90, the card is 228 high and the photo still gets its 138.
    return photoHeight + scaledFontSizeForSize(textHeight);
}

void RZSRDealCardView::configureWithDeal(const RZSecretDeal &deal, const RZSRDealCardContext &context)
{
    configureHotelThumbnailWithURL(deal.imageURL());
    AttributedString names(deal.hotel_name, {.font = resvanaBoldSystemFourteen(), .color = resvanaNavyBlueColor()});
    names.append({'\n' + deal.room_name, {.font = resvanaBody(), .color = resvanaGrayColor()}});
    hotelTitleLabel_->setAttributedText(names);
    hotelTitleLabel_->setTextAlignment(RZSettings::shared()->naturalTextAlignment());
    // Holds the values the cached text is made from, for example "89.500 120.000 2 EUR" and the
    // display mode. A new input of priceStringForDeal has to be added here, or cards would show
    // texts made for other values. Exchange rates aren't in the key, so the cache must be emptied
    // when they change.
    const QString key = QStringLiteral("%1 %2 %3 %4 %5")
                            .arg(deal.price, 0, 'f', 3)
                            .arg(deal.rack_rate, 0, 'f', 3)
                            .arg(context.numberOfNights)
                            .arg(context.currency.code())
                            .arg(RZSettings::shared()->priceDisplayMode());
    priceLabel_->setAttributedText(RuntimeCache::cacheForContext("DealsSearchResultCardView")->objectForKey(key, [&] {
        return priceStringForDeal(deal, context);
    }));
    // Takes the last two lines: of "120", "90" and "2 nights" it keeps "90" and "2 nights". An
    // undiscounted price has just these two, so nothing is lost.
    priceLabel_->setAccessibilityLabel(priceLabel_->text().section('\n', -2)); // without the former price
    priceLabel_->setTextAlignment(trailingAlignment(*this));
    saleTagView_->setSalePercents(deal.discountPercents());
    // The tag goes by the percentage, so a discount of 0 percent shows none. It is set both ways
    // because a reused card may have had it hidden.
    saleTagView_->setHidden(deal.discountPercents() == 0);
}

void RZSRDealCardView::configureHotelThumbnailWithURL(const QUrl &url)
{
    const auto &photo = hotelThumbnailImageView_->photo();
    // Keeps the current photo if the address is the same, so a reload of the list doesn't make it
    // flicker.
    if (!photo || photo->url() != url)
        hotelThumbnailImageView_->setPhoto(std::make_shared<URLImage>(url));
    // Also resumes a photo that prepareForReuse stopped before it had arrived.
    if (!hotelThumbnailImageView_->isLoaded())
        hotelThumbnailImageView_->loadImage();
}

void RZSRDealCardView::prepareForReuse()
{
    // The photo object stays, so the card can show it at once if it gets the same deal again.
    hotelThumbnailImageView_->stopLoading();
}

AttributedString priceStringForDeal(const RZSecretDeal &deal, const RZSRDealCardContext &context)
{
    const auto amount = [&](double value) { return formatPriceConverted(context.currency, value); };
    AttributedString text;
    // Without a discount the former price is left out together with its line break, so the price
    // moves up to the first line.
    if (deal.isDiscounted()) {
        text.append({amount(deal.rack_rate),
                     {.font = resvanaBodyLight(), .strikethrough = true, .strikethroughColor = resvanaRedColor()}});
        text.append(QString('\n'));
    }
    text.append({amount(deal.price), {.font = hotelLargeBoldFont(), .color = resvanaRedColor()}});
    text.append({'\n' + nightsText(context.numberOfNights), {.font = resvanaBodyLight()}});
    return text;
}
