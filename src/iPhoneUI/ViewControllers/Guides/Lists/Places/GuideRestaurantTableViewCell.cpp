/*
 * Shows a restaurant as a name above up to four lines, each with an icon and a text. show fills
 * the labels and hides the lines that have nothing to say, then asks for a layout; layoutSubviews
 * and the accessibility label both go by what is hidden, so show has to come first. heightFor
 * gives the table the height without a cell.
 */
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/GuideRestaurantTableViewCell.h"

#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

static const QColor restaurantTextColor(87, 102, 119), restaurantIconColor(126, 138, 150), openNowColor(69, 140, 221);

// The lines must stand in the order of LineKind, whose values are used as indexes into lines_.
GuideRestaurantTableViewCell::GuideRestaurantTableViewCell(const QString &reuseIdentifier)
    : UITableViewCell(UITableViewCellStyle::Default, reuseIdentifier),
      nameLabel_(styledLabel(fontOfScaledSize(resvanaSansCondBold().fontDescriptor(), 16), QColor(88, 146, 4))),
      lines_{makeLine(IconGlyph::walkingPerson, resvanaYellowColor(), restaurantTextColor),
             makeLine(IconGlyph::clock, openNowColor, openNowColor),
             makeLine(IconGlyph::restaurant, restaurantIconColor, restaurantIconColor),
             makeLine(IconGlyph::wallet, restaurantIconColor, restaurantIconColor)}
{
    contentView()->addSubview(nameLabel_);
    lines_[OpenNow].text->setText(translatedStringForTag("ios_explorer_now_open"));
    for (const LineKind important : {Distance, OpenNow})
        lines_[important].text->setFont(fontOfScaledSize(resvanaSansSemiBold().fontDescriptor(), 14));
}

// Runs while lines_ is being initialized, so it may use the base class but not lines_ itself.
GuideRestaurantTableViewCell::Line GuideRestaurantTableViewCell::makeLine(QChar icon, const QColor &iconColor,
                                                                          const QColor &textColor) const
{
    const Line line{labelWithCustomFont(resvanaIconFontOfScaledSize(14), icon, iconColor),
                    styledLabel(fontOfScaledSize(resvanaSans().fontDescriptor(), 14), textColor)};
    line.icon->setTextAlignment(TextAlignment::Center);
    contentView()->addSubview(line.icon);
    contentView()->addSubview(line.text);
    return line;
}

// Before scaling, an open restaurant takes 10 above the name, 20 for the name and 4 * 20 for the
// lines, 110 in all, which leaves 13 below. A closed one has a line less: 90 and again 13.
double GuideRestaurantTableViewCell::heightFor(bool isOpen)
{
    return scaledFontSizeForSize(isOpen ? 123 : 103);
}

void GuideRestaurantTableViewCell::show(const Content &content)
{
    nameLabel_->setText(content.name);
    lines_[Distance].text->setText(content.distance);
    lines_[Cuisine].text->setText(content.cuisine);
    lines_[Price].text->setText(content.price);
    for (const Line &line : lines_) {
        // The text of the OpenNow line is set once in the constructor and never cleared, so
        // content.isOpen decides there. The comparison is by address, which is why the loop must
        // take references and not copies.
        const bool isShown = &line == &lines_[OpenNow] ? content.isOpen : !line.text->text().isEmpty();
        line.icon->setHidden(!isShown);
        line.text->setHidden(!isShown);
    }
    // A reused cell may now show other lines than before, which moves those below them.
    setNeedsLayout();
}

void GuideRestaurantTableViewCell::layoutSubviews()
{
    UITableViewCell::layoutSubviews();
    // For a width of 375 the margin is 18 (18.75 cut off), the texts start at 18 + 20 + 6 = 44 and
    // are 375 - 18 - 44 = 313 wide.
    const double width = contentView()->bounds().width(), margin = std::trunc(width * 0.05), iconWidth = 20, gap = 6;
    const double lineHeight = scaledFontSizeForSize(20);
    const FrameLayout layout(*contentView(), width, FrameLayout::Purpose::Place);
    double y = scaledFontSizeForSize(10);
    layout.place(*nameLabel_, {margin, y, width - 2 * margin, lineHeight});
    // A hidden line does not advance y, so the later ones move up. heightFor does not know of a
    // missing distance, cuisine or price; their space stays empty at the bottom.
    for (const auto &[icon, text] : lines_) {
        if (text->isHidden())
            continue;
        y += lineHeight;
        layout.place(*icon, {margin, y, iconWidth, lineHeight});
        const double textStart = margin + iconWidth + gap;
        layout.place(*text, {textStart, y, width - margin - textStart, lineHeight});
    }
}

QString GuideRestaurantTableViewCell::defaultAccessibilityLabel() const
{
    QStringList texts{nameLabel_->text()};
    for (const Line &line : lines_) {
        if (!line.text->isHidden())
            texts += line.text->text();
    }
    return texts.join(listSeparator());
}
