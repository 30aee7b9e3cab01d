/*
 * Small builders for labels and columns. The centred label is the plain one with its alignment
 * changed, so both share their styling.
 */
#include "UI/Confirmation/CustomerService/ConfirmationLabels.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"

std::shared_ptr<UILabel> confirmationLabel(const AttributedString &text, const UIFont &font, const QColor &color)
{
    auto label = styledLabel(font, color, 0);
    label->setAttributedText(text);
    return label;
}

std::shared_ptr<UILabel> centeredConfirmationLabel(const AttributedString &text, const UIFont &font,
                                                   const QColor &color)
{
    auto label = confirmationLabel(text, font, color);
    label->setTextAlignment(TextAlignment::Center);
    return label;
}

// The text is taken by value, so the attributes go to this function's own copy, which is then
// returned.
AttributedString emphasizingPart(AttributedString text, const QString &part, const TextAttributes &attributes)
{
    text.addAttributesTo(part, attributes);
    return text;
}

std::shared_ptr<UIView> separatedColumn(const std::vector<std::shared_ptr<UIView>> &views, const QColor &lineColor)
{
    const auto column = columnOf({});
    for (const auto &view : views) {
        // A line goes before each view except the first, which is recognised by its pointer. Three
        // different views give view, line, view, line, view. An empty list never enters the loop,
        // so front() isn't called on it, and the result is an empty column.
        if (view != views.front()) {
            const auto line = std::make_shared<RZSeparatorView>();
            line->setLineColor(lineColor);
            activate({line->height() == 1});
            column->addArrangedSubview(line);
        }
        column->addArrangedSubview(view);
    }
    return column;
}
