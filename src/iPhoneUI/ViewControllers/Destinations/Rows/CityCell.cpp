/*
 * Shows a destination as a name, a subtitle, a property count and an optional travel guide hint,
 * placed by frame arithmetic. layoutSubviews() stacks the three texts from the top and centres the
 * count at the trailing edge. sizeThatFits() then derives the row height from those frames, so it
 * depends on a layout having been done with the current texts and width.
 */
#include "iPhoneUI/ViewControllers/Destinations/Rows/CityCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/FrameArithmetic.h"

static constexpr double marginAbove = 6, marginBelow = 5, aboveSubtitle = 3, aboveGuide = 5, beforeCount = 8;

CityCell::CityCell(const QString &reuseIdentifier)
    : UITableViewCell(UITableViewCellStyle::Default, reuseIdentifier), cityNameLabel_(std::make_shared<UILabel>()),
      subtitleLabel_(std::make_shared<UILabel>()), hotelCountLabel_(std::make_shared<UILabel>()),
      travelGuideLabel_(std::make_shared<UILabel>())
{
    cityNameLabel_->setFont(resvanaBoldParagraph());
    subtitleLabel_->setFont(resvanaBody());
    travelGuideLabel_->setFont(resvanaBodySmallerLight());
    travelGuideLabel_->setTextColor(resvanaGreenColor());
    // Set after the font and colour: in UIKit, assigning a font later would restyle the whole
    // string, including the glyph that has its own font.
    travelGuideLabel_->setAttributedText(travelGuideAttributedString());
    travelGuideLabel_->setHidden(true);
    // The count is left out, so it stays on one line.
    for (const auto &label : {cityNameLabel_, subtitleLabel_, travelGuideLabel_})
        label->setNumberOfLines(0);
    for (const auto &label : {cityNameLabel_, subtitleLabel_, hotelCountLabel_, travelGuideLabel_})
        contentView()->addSubview(label);
}

AttributedString CityCell::travelGuideAttributedString()
{
    AttributedString text(QString(IconGlyph::openBook) + ' ', {.font = resvanaFontWithSize(12)});
    text.append(translatedStringForTag("ios_city_guide_if_avaialble"));
    return text;
}

void CityCell::shouldShowTravelGuideMessage(bool shows)
{
    travelGuideLabel_->setHidden(!shows);
    setNeedsLayout();
}

void CityCell::layoutSubviews()
{
    UITableViewCell::layoutSubviews();
    const double start = layoutMargins().left;
    const double textWidth = ::width(*contentView()) - start;
    const bool hasCount = !hotelCountLabel_->isHidden() && !hotelCountLabel_->text().isEmpty();
    hotelCountLabel_->sizeToFit();
    // Without a count the texts use the full width. With a content width of 320, a margin of 15
    // and a count 40 wide, 305 is left for the hint and 305 - 40 - 8 = 257 for the name and
    // subtitle.
    const double widthBesideCount = hasCount ? textWidth - ::width(*hotelCountLabel_) - beforeCount : textWidth;
    double y = marginAbove;
    // Sets one label at the current y and moves y to its bottom. Heights are rounded up so that a
    // fraction doesn't clip the last line: 17.2 becomes 18.
    const auto place = [&](UILabel &label, double width) {
        label.setFrame({0, y, width, std::ceil(label.sizeThatFits({width, 0}).height())});
        setLeading(label, start);
        y = ::bottom(label);
    };
    place(*cityNameLabel_, widthBesideCount);
    y += aboveSubtitle;
    place(*subtitleLabel_, widthBesideCount);
    y += aboveGuide;
    // The hint is placed even while hidden, which does no harm because sizeThatFits() skips it
    // then.
    place(*travelGuideLabel_, textWidth);
    setTrailing(*hotelCountLabel_, 0);
    setCenterY(*hotelCountLabel_, ::height(*contentView()) / 2);
}

QSizeF CityCell::sizeThatFits(const QSizeF &size) const
{
    // A name 20 high ends at 26 and a subtitle 18 high runs from 29 to 47. With the hint hidden,
    // the row is 47 + 5 = 52 high.
    const UILabel &last = travelGuideLabel_->isHidden() ? *subtitleLabel_ : *travelGuideLabel_;
    return {size.width(), ::bottom(last) + marginBelow};
}
