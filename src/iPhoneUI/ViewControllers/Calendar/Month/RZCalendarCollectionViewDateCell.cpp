/*
 * Draws one day of a month from stacked layers: a band, two rounded sides, a stretchable image,
 * the label and a line along the top. setSelectionStyle turns a style into colours, a font and
 * perhaps an image, while layoutSubviews handles the frames and mirrors the sides for
 * right-to-left languages. animateDateSelection lays a short-lived overlay on top and depends on
 * the style set before it. Cells are reused, so text and overlay are cleared between days.
 */
#include "iPhoneUI/ViewControllers/Calendar/Month/RZCalendarCollectionViewDateCell.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/RoundedSideView.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/WeekendHighlights.h"

using Style = RZCalendarDateCellSelectionStyle;

RZCalendarCollectionViewDateCell::RZCalendarCollectionViewDateCell()
    : rectBackgroundView_(std::make_shared<UIView>()),
      roundCornerLeftView_(std::make_shared<RoundedSideView>(RoundedSideView::Leading)),
      roundCornerRightView_(std::make_shared<RoundedSideView>(RoundedSideView::Trailing)),
      backgroundImageView_(std::make_shared<UIImageView>()), dateLabel_(std::make_shared<UILabel>()),
      topLineView_(std::make_shared<UIView>())
{
    // The order is the stacking order: backgrounds first, then the label above them, and the top
    // line in front.
    for (const std::shared_ptr<UIView> &view :
         {rectBackgroundView_, std::shared_ptr<UIView>(roundCornerLeftView_),
          std::shared_ptr<UIView>(roundCornerRightView_), std::shared_ptr<UIView>(backgroundImageView_),
          std::shared_ptr<UIView>(dateLabel_), topLineView_})
        contentView()->addSubview(view);
    dateLabel_->setTextAlignment(TextAlignment::Center);
    // The second line is for a price under the day number; long text may shrink to half its size.
    dateLabel_->setNumberOfLines(2);
    dateLabel_->setMinimumScaleFactor(0.5);
    topLineView_->setBackgroundColor(resvanaGrayColor04());
    // Needs all the views above, and gives a new cell a complete look before anyone picks a style.
    setSelectionStyle(Style::Default);
}

void RZCalendarCollectionViewDateCell::layoutSubviews()
{
    UICollectionViewCell::layoutSubviews();
    const double width = contentView()->bounds().width(), height = contentView()->bounds().height();
    // Whole-point cell widths leave gaps of up to a point, which the band and the lines cover.
    const QRectF band(-0.5, 1, width + 1, height - 1);
    // Each side overlaps only its outer neighbour. At a width of 44, left spans 0.5 to 44.5 and
    // right spans -0.5 to 43.5. All start at 1, which leaves the first point to the top line.
    const QRectF left(0.5, 1, width, height - 1), right(-0.5, 1, width, height - 1);
    rectBackgroundView_->setFrame(band);
    // Leading and trailing swap places in right-to-left layouts, so the frames swap with them.
    roundCornerLeftView_->setFrame(isRightToLeft() ? right : left);
    roundCornerRightView_->setFrame(isRightToLeft() ? left : right);
    backgroundImageView_->setFrame(band);
    dateLabel_->setFrame({0, 0, width, height});
    topLineView_->setFrame({-0.5, 0, width + 1, 1});
}

// Clears the text and any running overlay, but not the selection style. Whoever reuses the cell
// has to set the style again.
void RZCalendarCollectionViewDateCell::prepareForReuse()
{
    UICollectionViewCell::prepareForReuse();
    dateLabel_->setText({});
    if (UIView *const overlay = dateSelectedAnimationView_.get())
        overlay->removeFromSuperview();
    dateSelectedAnimationView_ = nullptr;
}

void RZCalendarCollectionViewDateCell::setSelectionStyle(Style style)
{
    selectionStyle_ = style;
    // Cleared for every style first, so that a cell that goes from an image style to a plain one
    // does not keep the old picture.
    backgroundImageView_->setImage({});
    const bool highlightsWeekends = weekendHighlights().trackVariant() != 0;
    const QColor none(Qt::transparent), chosen = resvanaBrightBlueColor();
    const QColor night = highlightsWeekends ? resvanaGrayColor05() : resvanaBrightBlueColor04();
    const QColor text = highlightsWeekends ? resvanaGrayColor01() : resvanaNavyBlueColor();
    // With weekend highlights on, strong is the same light font, and selected days stand out by
    // colour alone.
    const UIFont light = resvanaTitleLight(), strong = highlightsWeekends ? light : resvanaTitleMedium();
    switch (style) {
    case Style::Default: return setStyle(none, none, none, light, text);
    case Style::LeftSelected: return setStyle(none, chosen, none, strong, Qt::white);
    case Style::RightSelected: return setStyle(none, none, chosen, strong, Qt::white);
    case Style::Between: return setStyle(night, none, none, strong, text);
    case Style::LeftSelectedImage:
        // The picture supplies the shape, so all three background colours are transparent.
        setStyle(none, none, none, strong, Qt::white);
        return setImage("calendarDateLeftSelected", 18, 5);
    case Style::RightSelectedImage:
        setStyle(none, none, none, strong, Qt::white);
        return setImage("calendarDateRightSelected", 5, 18);
    case Style::LeftDragging:
        setStyle(none, none, none, strong, resvanaNavyBlueColor());
        return setImage("calendarDateLeftDragging", 12, 5);
    case Style::RightDragging:
        setStyle(none, none, none, strong, resvanaNavyBlueColor());
        return setImage("calendarDateRightDragging", 5, 18);
    case Style::Today: return setStyle(none, none, none, strong, chosen);
    case Style::Disabled:
        return setStyle(none, none, none, light, highlightsWeekends ? resvanaGrayColor04() : resvanaGrayColor03());
    case Style::Weekend: return setStyle(none, none, none, light, resvanaGrayColor());
    }
}

// Sets every layer's colour each time, so nothing from the previous style remains.
void RZCalendarCollectionViewDateCell::setStyle(const QColor &background, const QColor &left, const QColor &right,
                                                const UIFont &font, const QColor &text)
{
    rectBackgroundView_->setBackgroundColor(background);
    roundCornerLeftView_->setColor(left);
    roundCornerRightView_->setColor(right);
    // A cell with two lines uses one small bold font and ignores the font of the style.
    dateLabel_->setFont(useTwoLinesLayout_ ? resvanaBodyBold() : font);
    dateLabel_->setTextColor(text);
}

void RZCalendarCollectionViewDateCell::setImage(const QString &name, double leftCap, double rightCap)
{
    // The caps are the edges that do not stretch, in the order top, left, bottom, right. With 18
    // and 5, the left 18 points and the right 5 keep their shape while the middle fills the cell.
    // Right-to-left layouts get the mirrored picture.
    backgroundImageView_->setImage(UIImage::named(name)
                                       .resizable({8, leftCap, 8, rightCap}, UIImageResizingMode::Stretch)
                                       .flippedForRightToLeft());
}

// Call this after setSelectionStyle, since the style decides which way the overlay grows.
void RZCalendarCollectionViewDateCell::animateDateSelection()
{
    const QRectF area = contentView()->bounds();
    const QRectF grown = [&] {
        switch (selectionStyle_) {
        case Style::LeftSelected:
        // Grows outwards from the selected end. A 44 by 44 cell read left to right becomes 50 wide
        // and 56 high, starting at (-6, -6); read right to left, the extra 6 points go to the
        // right.
        case Style::LeftSelectedImage: return area.adjusted(isRightToLeft() ? 0 : -6, -6, isRightToLeft() ? 6 : 0, 6);
        case Style::RightSelected:
        case Style::RightSelectedImage: return area.adjusted(isRightToLeft() ? -5 : -1, -6, isRightToLeft() ? 1 : 5, 6);
        // Other styles have no outer end, so the overlay only fades and keeps its size.
        default: return area;
        }
    }();
    const auto overlay = std::make_shared<UIView>(area);
    overlay->setBackgroundColor(resvanaBrightBlueColor());
    overlay->setAlpha(0.4);
    contentView()->addSubview(overlay);
    // Remembered so that prepareForReuse can remove it if the cell is reused before the animation
    // ends.
    dateSelectedAnimationView_ = overlay;
    UIView::animate(
        0.09,
        [&] {
            overlay->setFrame(grown);
            overlay->setAlpha(0.2);
        },
        [overlay](bool) { overlay->removeFromSuperview(); });
}
