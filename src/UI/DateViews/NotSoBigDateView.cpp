/*
 * Stacks the four labels at the full width, each as tall as its text needs, and shares the
 * remaining height between them.
 */
#include "UI/DateViews/NotSoBigDateView.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"

NotSoBigDateView::NotSoBigDateView(const QRectF &frame) : BigDateView(frame)
{
    dayLabel()->setFont(resvanaExtraLargeBold());
    weekDayLabel()->setFont(resvanaSmallest());
}

void NotSoBigDateView::layoutSubviews()
{
    const double width = bounds().width();
    const std::array labels{titleLabel(), dayLabel(), monthLabel(), weekDayLabel()};
    const auto heightOf = [&](const UILabel &label) {
        return label.sizeThatFits({width, TextBox::unlimited}).height();
    };
    // Four lines have three gaps: 65 points with 50 of text leave 15, so each gap is 5. Taller
    // texts make this negative, which pulls the lines together.
    double spare = bounds().height();
    for (const auto &label : labels)
        spare -= heightOf(*label);
    double y = 0;
    for (const auto &label : labels) {
        label->setFrame({0, y, width, heightOf(*label)});
        y = std::round(label->frame().bottom() + std::round(spare / 3));
    }
}
