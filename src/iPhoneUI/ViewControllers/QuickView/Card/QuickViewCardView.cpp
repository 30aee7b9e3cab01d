/*
 * Lays out a white card with the gallery on top and the texts below. The constructor stacks the
 * name and price over an optional line of information, and the two static functions build those
 * parts. Width comes from outside, while the height follows from the gallery's fixed height and
 * the texts.
 */
#include "iPhoneUI/ViewControllers/QuickView/Card/QuickViewCardView.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Properties/RZHotelTitleHelper.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/QuickView/Card/QuickViewTexts.h"
#include "iPhoneUI/ViewControllers/QuickView/RZQuickViewTraits.h"

static std::shared_ptr<UIView> nameAndPrice(const Hotel &hotel)
{
    const auto titleLabel = styledLabel(resvanaSubtitleMedium(), resvanaGrayColor01());
    titleLabel->setAttributedText({hotel.localizedName(), {.kerning = 0.2}});
    // Cutting in the middle keeps the start and the end of a long name, which often tell similar
    // names apart.
    titleLabel->setLineBreakMode(LineBreakMode::TruncatingMiddle);
    titleLabel->setAccessibilityTraits(TraitHeader);
    const auto ratingLabel = std::make_shared<UILabel>();
    ratingLabel->setAttributedText(ratingAttributedStringForHotel(hotel, 11));
    // VoiceOver skips the rating icons.
    ratingLabel->setIsAccessibilityElement(false);
    const auto priceLabel = std::make_shared<UILabel>();
    priceLabel->setAttributedText(quickViewPriceText(hotel));
    // The price isn't squeezed, so a long name gives way and is shortened instead.
    keepNaturalWidth(*priceLabel);
    return rowOf({columnOf({titleLabel, ratingLabel}, 2), priceLabel}, 12, UIStackViewAlignment::Top);
}

static std::shared_ptr<UIView> infoSection(const QuickViewInfo &info, int numberOfNights)
{
    const auto title = styledLabel(pluralizedStringForTag("ios_quick_view_nights_perfect", numberOfNights),
                                   resvanaBodyLight(), resvanaGrayColor(), 0);
    const auto icon = labelWithCustomFont(resvanaFontWithSize(13), info.glyph, resvanaBrightBlueColor());
    // A fixed width makes the text start at the same place whichever glyph is shown.
    activate({icon->width() == 17});
    const auto text = styledLabel(info.text, resvanaBodyLight(), resvanaGrayColor01(), 0);
    return columnOf({title, rowOf({icon, text}, 6, UIStackViewAlignment::Center)}, 4);
}

QuickViewCardView::QuickViewCardView(const Hotel &hotel, int numberOfNights, const std::shared_ptr<UIView> &galleryView)
{
    constexpr double cornerRadius = 12;
    setBackgroundColor(Qt::white);
    // The shadow and the clipping need separate views, because a layer that clips to its bounds
    // also cuts off its own shadow. This view draws the shadow, and the content inside clips the
    // photos. Both use the same radius, so their corners match.
    layer()->setCornerRadius(cornerRadius);
    layer()->setShadowColor(Qt::black);
    layer()->setShadowRadius(10);
    layer()->setShadowOpacity(0.25);

    const auto texts = columnOf({nameAndPrice(hotel)}, 10);
    // Without information the section is left out, and the card becomes shorter.
    if (const std::optional<QuickViewInfo> info = coolInfoText(hotel))
        texts->addArrangedSubview(infoSection(*info, numberOfNights));
    const auto textArea = withMargins(texts, {12, 14, 14, 14});
    const auto content = columnOf({galleryView, textArea});
    content->layer()->setCornerRadius(cornerRadius);
    content->setClipsToBounds(true);
    addFillingSubview(*this, content);
    // Gives the gallery a height that doesn't depend on its photos, so the card can be measured
    // before they load.
    activate({galleryView->height() == RZQuickViewTraits::current().galleryViewHeight});
}
