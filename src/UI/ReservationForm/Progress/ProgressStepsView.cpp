/*
 * Draws a row of arrow-shaped steps and lays a label over each. The labels are made once, in the
 * constructor. The selected step decides the label's font in layoutSubviews() and the arrow's fill
 * in drawRect(), so a change of step has to request both passes. Both take their positions from
 * stepWidth(), which keeps labels and arrows aligned.
 */
#include "UI/ReservationForm/Progress/ProgressStepsView.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

#include <QPainter>

static constexpr double arrowTip = 15;

ProgressStepsView::ProgressStepsView(const QRectF &frame, const QStringList &steps) : UIView(frame)
{
    setBackgroundColor(Qt::white);
    setContentMode(UIViewContentMode::Redraw);
    for (const QString &step : steps) {
        const auto label = styledLabel(step, resvanaBubble(), resvanaNavyBlueColor());
        label->setTextAlignment(TextAlignment::Center);
        label->setMinimumScaleFactor(0.7);
        addSubview(label);
        labels_.push_back(label);
    }
}

void ProgressStepsView::setSelectedStep(size_t step)
{
    // The exchange stores the new step and returns the old one, so choosing the current step again
    // costs nothing.
    if (std::exchange(selectedStep_, step) == step)
        return;
    setNeedsLayout();
    setNeedsDisplay();
}

void ProgressStepsView::layoutSubviews()
{
    const FrameLayout layout(*this, bounds().width(), FrameLayout::Purpose::Place);
    for (size_t step = 0; step < labels_.size(); ++step) {
        UILabel &label = *labels_[step];
        const bool isSelected = step == selectedStep_;
        label.setFont(isSelected ? resvanaBoldBubble() : resvanaBubble());
        label.setAccessibilityTraits(TraitStaticText | (isSelected ? TraitSelected : TraitNone));
        // The tip of the step before reaches into this one, so the label starts behind it. With
        // three steps in a width of 600, step 1 starts at 200 and its label spans 215 to 400.
        layout.place(label, {double(step) * stepWidth() + arrowTip, 0, stepWidth() - arrowTip, bounds().height()});
    }
}

void ProgressStepsView::drawRect(QPainter &painter, const QRectF &)
{
    if (isRightToLeft())
        painter.setTransform(QTransform(-1, 0, 0, 1, bounds().width(), 0), true);
    painter.setPen(resvanaGrayColor03());
    const double height = bounds().height();
    // Backwards, so that each tip lies over the next step.
    for (size_t step = labels_.size(); step-- > 0;) {
        const double start = double(step) * stepWidth(), end = start + stepWidth();
        painter.setBrush(step == selectedStep_ ? resvanaNavyBlueColor05() : QColor(Qt::white));
        painter.drawPolygon(
            QPolygonF({{start, 0}, {start, height}, {end, height}, {end + arrowTip, height / 2}, {end, 0}}));
    }
}
