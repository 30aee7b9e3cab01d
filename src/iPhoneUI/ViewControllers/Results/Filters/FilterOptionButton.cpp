/*
 * Draws a filter choice as a button with its name and count. show() sets a title for each state in
 * advance, and stateChanged() adds the matching background, border and opacity. A tap only calls
 * the given function; the selection changes when the owner calls show() again.
 */
#include "iPhoneUI/ViewControllers/Results/Filters/FilterOptionButton.h"

#include "Core/Localization/NumberText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

FilterOptionButton::FilterOptionButton(const QString &title, std::function<void()> choose) : name_(title)
{
    onTap([choose = std::move(choose)] {
        choose();
        HastyTaps::shared().screenChanged(true); // or a double click could hit a choice that has moved to this place
    });
    titleLabel()->setFont(resvanaSubtitle());
    titleLabel()->setMinimumScaleFactor(0.6);
    setContentEdgeInsets({11, 12, 11, 12});
    layer()->setCornerRadius(5);
    layer()->setBorderWidth(1);
    setAccessibilityLabel(title);
    // No state has changed yet, so the first colours are set here.
    FilterOptionButton::stateChanged();
}

void FilterOptionButton::show(int count, bool isSelected)
{
    const QString number = numberText(count);
    const auto titleIn = [&](const QColor &nameColor, const QColor &numberColor) {
        // The name is enclosed, so that one written in the other direction doesn't displace the
        // number.
        AttributedString title(bidiEnclose(name_), {.color = nameColor});
        title.append({"  " + number, {.color = numberColor}});
        return title;
    };
    setAttributedTitle(titleIn(resvanaGrayColor01(), resvanaGrayColor()));
    setAttributedTitle(titleIn(Qt::white, Qt::white), StateSelected);
    setAttributedTitle(titleIn(resvanaGrayColor02(), resvanaGrayColor02()), StateDisabled);
    setAccessibilityValue(number);
    setSelected(isSelected);
    // A selected choice with a count of 0 stays enabled, or it couldn't be switched off.
    setEnabled(count > 0 || isSelected);
}

void FilterOptionButton::showRemovable()
{
    // Only the selected title is replaced, as the button is always selected here.
    setAttributedTitle({bidiEnclose(name_) + QStringLiteral("  ×"), {.color = Qt::white}}, StateSelected);
    // Removes the count that an earlier show() may have left for the screen reader.
    setAccessibilityValue({});
    setSelected(true);
    setEnabled(true);
}

QSizeF FilterOptionButton::intrinsicContentSize() const
{
    // With a kept width of 120, a title that needs 104 still gets 120 and one that needs 130 gets
    // 130. The height of 0 leaves the button's own height unchanged.
    return UIButton::intrinsicContentSize().expandedTo({smallestWidth_, 0});
}

void FilterOptionButton::stateChanged()
{
    UIButton::stateChanged();
    // Selected is checked first, so it wins over disabled.
    setBackgroundColor(isSelected()      ? resvanaBrightBlueColor()
                           : isEnabled() ? QColor(Qt::white)
                                         : resvanaGrayColor05());
    layer()->setBorderColor(isSelected() ? resvanaBrightBlueColor() : resvanaGrayColor03());
    setAlpha(isHighlighted() ? 0.5 : 1);
}
