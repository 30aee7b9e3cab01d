/*
 * Shows equally wide radio glyphs and turns a touch's position into a step. Touches and
 * accessibility actions go through choose(), which limits the step, drops repeats and sends
 * ValueChanged. setSelectedRating() only stores and redraws, so code can set a rating without an
 * event. Each touch first saves the current rating, so that a cancelled one can restore it.
 */
#include "UI/DesignSystem/Controls/RZRatingControl.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Views/Gestures/UITouch.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZRatingControl::RZRatingControl(int scaleSize)
{
    for (int i = 0; i < scaleSize; ++i) {
        steps_.push_back(labelWithCustomFont(resvanaFontWithSize(24), {}));
        steps_.back()->setTextAlignment(TextAlignment::Center);
        steps_.back()->setUserInteractionEnabled(false);
        addSubview(steps_.back());
        if (i == 0)
            continue;
        // A line comes before each step but the first, so separators_[i - 1] belongs to step i.
        separators_.push_back(std::make_shared<UIView>());
        separators_.back()->setBackgroundColor(resvanaGrayColor04());
        addSubview(separators_.back());
    }
    // The labels were made without text; this gives them their first glyphs and colours.
    setSelectedRating({});
}

void RZRatingControl::setSelectedRating(std::optional<int> rating)
{
    selectedRating_ = rating;
    for (int i = 0; i < std::ssize(steps_); ++i) {
        // An empty optional equals no index, so setting no rating clears every step.
        const bool isSelected = rating == i;
        steps_[size_t(i)]->setText(isSelected ? IconGlyph::selectedRadioButton : IconGlyph::radioButton);
        steps_[size_t(i)]->setTextColor(isSelected ? resvanaGreenColor() : resvanaGrayColor01());
    }
}

void RZRatingControl::choose(std::optional<int> rating)
{
    // A finger outside the control or a decrement on the first step ends on the nearest step.
    if (rating)
        rating = std::clamp(*rating, 0, int(steps_.size()) - 1);
    if (selectedRating_ == rating)
        return;
    setSelectedRating(rating);
    sendActions(ValueChanged);
}

void RZRatingControl::layoutSubviews()
{
    const double width = bounds().width() / double(steps_.size()), height = bounds().height();
    for (size_t i = 0; i < steps_.size(); ++i) {
        // With five steps, step 0 takes place 4 in a right-to-left layout. The separators aren't
        // mirrored, because the boundaries between places are the same both ways.
        const size_t place = isRightToLeft() ? steps_.size() - 1 - i : i;
        steps_[i]->setFrame({double(place) * width, 0, width, height});
        if (i > 0)
            separators_[i - 1]->setFrame({double(i) * width, 0, 1, height});
    }
}

bool RZRatingControl::beginTracking(UITouch &touch)
{
    ratingBeforeTouch_ = selectedRating_;
    return continueTracking(touch);
}

bool RZRatingControl::continueTracking(UITouch &touch)
{
    const double position = touch.locationIn(this).x() / bounds().width();
    // At 130 of 200 with five steps, 0.65 * 5 = 3.25 gives step 3. The far edge gives 5, which
    // choose() limits to 4.
    choose(int((isRightToLeft() ? 1 - position : position) * double(steps_.size())));
    return true;
}

// Without a touch, the rating from before it returns through choose(), so listeners get another
// ValueChanged if the drag had altered it.
void RZRatingControl::endTracking(UITouch *touch)
{
    // The touch may only have kept a removed control alive, and not what its actions refer to.
    if (!touch && window())
        choose(ratingBeforeTouch_);
}

QString RZRatingControl::defaultAccessibilityValue() const
{
    // Spoken from 1, though stored from 0.
    return selectedRating_ ? QString::number(*selectedRating_ + 1) : QString();
}
