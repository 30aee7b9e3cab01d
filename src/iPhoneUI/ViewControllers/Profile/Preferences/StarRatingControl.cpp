/*
 * Shows a row of stars and turns touches into a value from 1 to 5. Touches and accessibility steps
 * go through choose(), which sets the value and sends ValueChanged if it differs; setValue() alone
 * clamps and recolours without sending the action. Layout and touch tracking compute the same
 * centred row, so a change of its geometry has to be made in both.
 */
#include "iPhoneUI/ViewControllers/Profile/Preferences/StarRatingControl.h"

#include "Platform/Foundation/Fields.h"
#include "Platform/Views/Gestures/UITouch.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr int numberOfStars = 5;
static constexpr double starWidth = 48;

StarRatingControl::StarRatingControl()
{
    for (int i = 0; i < numberOfStars; ++i) {
        stars_.push_back(labelWithCustomFont(resvanaFontWithSize(30), starRatingGlyphString(1)));
        stars_.back()->setTextAlignment(TextAlignment::Center);
        // The labels must not take the touches, which are for the control to track.
        stars_.back()->setUserInteractionEnabled(false);
        addSubview(stars_.back());
    }
    setValue(1);
    setNeedsLayout();
}

const Fields &StarRatingControl::fields() const
{
    static const Fields table =
        UIControl::fields().with({property("value", &StarRatingControl::value, &StarRatingControl::setValue)});
    return table;
}

void StarRatingControl::setValue(int value)
{
    change("value", value_, std::clamp(value, 1, numberOfStars));
    for (int i = 0; i < numberOfStars; ++i)
        stars_[size_t(i)]->setTextColor(i < value_ ? resvanaYellowColor() : resvanaGrayColor04());
}

void StarRatingControl::choose(int value)
{
    // Compared after the clamping in setValue(), so a step up from 5 or down from 1 sends nothing.
    const int before = value_;
    setValue(value);
    if (value_ != before)
        sendActions(ValueChanged);
}

QSizeF StarRatingControl::intrinsicContentSize() const
{
    return {numberOfStars * starWidth, 44};
}

void StarRatingControl::layoutSubviews()
{
    const double start = (bounds().width() - numberOfStars * starWidth) / 2;
    for (int i = 0; i < numberOfStars; ++i) {
        // From right to left the star with index 0 takes place 4, so the row fills from the right.
        const int place = isRightToLeft() ? numberOfStars - 1 - i : i;
        stars_[size_t(i)]->setFrame({start + place * starWidth, 0, starWidth, bounds().height()});
    }
}

bool StarRatingControl::beginTracking(UITouch &touch)
{
    // Kept before the first touch changes the value, for endTracking() to restore.
    valueBeforeTouch_ = value_;
    return continueTracking(touch);
}

bool StarRatingControl::continueTracking(UITouch &touch)
{
    const double x = touch.locationIn(this).x() - (bounds().width() - numberOfStars * starWidth) / 2;
    // In a control 300 wide the row starts at 30. A touch at 130 gives 100 / 48, so place 2 and
    // the value 3. Touches beside the row count as its first or last star.
    const int place = std::clamp(int(std::floor(x / starWidth)), 0, numberOfStars - 1);
    choose(isRightToLeft() ? numberOfStars - place : place + 1);
    return true;
}

// Without a touch the earlier value comes back through choose(), so listeners that followed the
// drag hear of the return too.
void StarRatingControl::endTracking(UITouch *touch)
{
    // The touch may only have kept a removed control alive, and not what its actions refer to.
    if (!touch && window())
        choose(valueBeforeTouch_);
}
