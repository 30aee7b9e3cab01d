/*
 * Turns a list of actions into round buttons and lays them out in equal cells, row by row. The
 * subviews are the buttons in the order of the actions, so an index alone gives the column and the
 * row. The row height comes from a sample button, not from the real titles, and is measured again
 * when the text size changes.
 */
#include "iPhoneUI/ViewControllers/Destination/Widgets/Actions/ActionButtonsGrid.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Buttons/RZCircularButton.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ScreenTraits.h"

namespace {

constexpr int buttonsInRow = 3;
constexpr double rowGap = 10;

std::shared_ptr<RZCircularButton> makeActionButton(const QString &title)
{
    const double diameter = iPhone6PlusScreenOrLarger() ? 70 : 60;
    const auto button = std::make_shared<RZCircularButton>(diameter);
    button->circleTitleLabel()->setFont(resvanaFontWithSize(0.4 * diameter));
    button->titleLabel()->setNumberOfLines(2);
    button->titleLabel()->setMinimumScaleFactor(0.7);
    button->titleLabel()->setText(title);
    button->setTitleWidth(100);
    return button;
}

std::shared_ptr<RZCircularButton> makeButtonFor(const std::shared_ptr<RZResvanaAction> &action)
{
    const auto button = makeActionButton(action->title);
    const QColor color = action->enabled ? action->iconColor : action->disabledIconColor;
    button->setTintColor(color);
    button->setHighlightColor(color.darker(111)); // looks as if black at 10 % lay above it
    button->titleLabel()->setTextColor(action->enabled ? action->titleColor : action->disabledTitleColor);
    button->circleTitleLabel()->setText(action->iconString);
    button->setImage(action->icon);
    button->setBadgeString(action->badgeString);
    if (!action->enabled)
        button->setAccessibilityTraits(TraitButton | TraitNotEnabled);
    // A disabled button still takes taps if its action has a handler that can answer them.
    button->setUserInteractionEnabled(action->enabled || action->hasDisabledHandler());
    // The state is read at the time of the tap, not when the button was made.
    button->onTap([action] { action->enabled ? action->executeHandlerBlock() : action->executeDisabledHandler(); });
    return button;
}

// The sample title has two lines, so rows with short titles are as high as those with long ones.
double heightWithTwoLines()
{
    return makeActionButton("1\n2")->sizeThatFits({}).height();
}

} // namespace

ActionButtonsGrid::ActionButtonsGrid(const ResvanaActions &actions) : rowHeight_(heightWithTwoLines())
{
    for (const auto &action : actions)
        addSubview(makeButtonFor(action));
}

void ActionButtonsGrid::textSizeDidChange()
{
    rowHeight_ = heightWithTwoLines();
}

QSizeF ActionButtonsGrid::arrange(const FrameLayout &layout) const
{
    // Rounded down to whole points: a width of 320 gives columns of 106 and leaves 2 free at the
    // end.
    const double width = std::floor(layout.width() / buttonsInRow);
    for (int index = 0; index < int(subviews().size()); ++index)
        layout.place(
            *subviews()[size_t(index)],
            {width * (index % buttonsInRow), (rowHeight_ + rowGap) * (index / buttonsInRow), width, rowHeight_});
    // Rounds up: 7 buttons need (7 + 2) / 3 = 3 rows. The gap after the last row is taken off
    // again below.
    const int rows = (int(subviews().size()) + buttonsInRow - 1) / buttonsInRow;
    return {layout.width(), rows * (rowHeight_ + rowGap) - rowGap};
}
