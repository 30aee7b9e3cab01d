/*
 * Draws a filter option as a row of tick, title and count. The owner sets the count and the
 * selection; stateChanged() redraws the tick and updates what the screen reader hears.
 */
#include "iPhoneUI/ViewControllers/Results/Filters/FilterOptionRow.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ImageDrawing.h"

static constexpr int tickSize = 22;

FilterOptionRow::FilterOptionRow(const QString &title)
    : tick_(std::make_shared<UIImageView>()), title_(styledLabel(resvanaSubtitle(), resvanaGrayColor01(), 0)),
      count_(styledLabel(resvanaBody(), resvanaGrayColor()))
{
    title_->setText(title);
    // The count keeps its natural width and the title gets the rest, wrapping if it is long.
    count_->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    const auto row = rowOf({tick_, title_, count_}, 12, UIStackViewAlignment::Center);
    // Lets touches through to the control itself, which would otherwise not notice taps on its
    // labels.
    row->setUserInteractionEnabled(false);
    addFillingSubview(*this, row, {11, 0, 11, 0});
    activate({tick_->width() == tickSize, tick_->height() == tickSize});
    setAccessibilityLabel(title);
    FilterOptionRow::stateChanged();
}

void FilterOptionRow::setCount(int count)
{
    count_->setText(QString::number(count));
    setAccessibilityValue(count_->text());
    // A count of 0 only dims the title; the row can still be tapped.
    title_->setTextColor(count > 0 ? resvanaGrayColor01() : resvanaGrayColor02());
}

void FilterOptionRow::stateChanged()
{
    tick_->setImage(isSelected() ? imageForCheckMarkInCircle(tickSize, Qt::white, resvanaBrightBlueColor())
                                 : filledCircle(tickSize, Qt::white, 1, resvanaGrayColor02()));
    setAlpha(isHighlighted() ? 0.5 : 1);
    // The traits are replaced as a whole, so the button trait has to be repeated.
    setAccessibilityTraits(TraitButton | (isSelected() ? TraitSelected : TraitNone));
}
