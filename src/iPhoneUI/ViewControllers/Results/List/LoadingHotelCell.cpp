/*
 * Builds a white card of animated gradient bars that stands in for a property while the search
 * runs. The constructor makes one bar for the photo and one for each entry of the line table, and
 * layoutSubviews gives them frames from the cell's current width, so both must keep to the same
 * order of parts.
 */
#include "iPhoneUI/ViewControllers/Results/List/LoadingHotelCell.h"

#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/Shapes/RZAnimatedGradientView.h"

static constexpr double margin = 5, photoWidth = 90, lineHeight = 12;
// Each line's start and length, as fractions of the width beside the photo. The last line is the price.
static constexpr struct
{
    double start, length, top;
} lines[] = {{0, 0.8, 10}, {0, 0.5, 32}, {0, 0.65, 54}, {0.75, 0.25, 102}};

LoadingHotelCell::LoadingHotelCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), card_(std::make_shared<UIView>())
{
    setBackgroundColor(Qt::transparent);
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setAccessibilityText(*this, "searching");
    card_->setBackgroundColor(Qt::white);
    contentView()->addSubview(card_);
    // The bound is inclusive: part 0 is the photo and parts 1 to 4 are the four lines, so five
    // views are made.
    for (size_t part = 0; part <= std::size(lines); ++part) {
        parts_.push_back(std::make_shared<RZAnimatedGradientView>(resvanaGrayColor05(), resvanaGrayColor04()));
        card_->addSubview(parts_.back());
    }
}

void LoadingHotelCell::layoutSubviews()
{
    UITableViewCell::layoutSubviews();
    const double width = contentView()->bounds().width() - 2 * margin;
    card_->setFrame({margin, margin, width, height - margin});
    const auto place = [&](UIView &part, const QRectF &frame) { part.setFrame(card_->inReadingDirection(frame)); };
    place(*parts_[0], {margin, margin, photoWidth, height - 3 * margin});
    // With a content width of 320, width is 310, start 105 and available 200. The price bar then
    // begins at 105 + 150 = 255 and is 50 wide.
    const double start = photoWidth + 3 * margin, available = width - start - margin;
    for (size_t line = 0; line < std::size(lines); ++line)
        place(*parts_[line + 1],
              {start + available * lines[line].start, lines[line].top, available * lines[line].length, lineHeight});
}
