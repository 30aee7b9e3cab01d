/*
 * Touches small controls and checks their value together with the number of changes they report.
 * The count runs on through a test, so each expected number includes the earlier ones, and an
 * unchanged number means that nothing was reported. Several tests turn the reading direction half
 * way and repeat a gesture to see its meaning reversed.
 */
#include "ControlsFixture.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIPageControl.h"
#include "Platform/Controls/UISegmentedControl.h"
#include "Platform/Controls/UISlider.h"
#include "Platform/Controls/UIStepper.h"
#include "Platform/Controls/UISwitch.h"
#include "Platform/Views/UIScreen.h"

namespace {

class SmallControlsTests : public ControlsFixture
{
protected:
    template <class T, class... Arguments>
    std::shared_ptr<T> addCounted(const QRectF &frame, Arguments &&...arguments)
    {
        const auto control = add<T>(frame, std::forward<Arguments>(arguments)...);
        // Listens from the start, so a value set by code would be counted too if the control
        // reported it.
        control->on(ValueChanged, [this] { ++changes; });
        return control;
    }

    int changes = 0;
};

} // namespace

TEST_F(SmallControlsTests, SwitchTracksDrag)
{
    const auto control = addCounted<UISwitch>({0, 0, 51, 31});
    const QPointF left(10, 15), right(40, 15), farBelow(25, 300);
    const auto expect = [&](bool isOn, int numberOfChanges) {
        EXPECT_EQ(control->isOn(), isOn);
        EXPECT_EQ(changes, numberOfChanges);
    };
    tap(left);
    expect(true, 1);
    drag({right, left});
    expect(false, 2);
    // Passes through the other state but ends where it began, which is no change.
    drag({left, right, left}); // there and back
    expect(false, 2);
    drag({left, farBelow});
    expect(false, 2);
    // 5 points below the lower edge at 31.
    tap({25, 36}); // the touch area is larger than the switch
    expect(true, 3);

    finger(UITouchPhase::Began, right);
    finger(UITouchPhase::Moved, left);
    // A cancelled touch puts the switch back to on, although the finger had reached the other
    // side.
    finger(UITouchPhase::Cancelled, left);
    expect(true, 3);
    application.readsRightToLeft = true;
    // The on side is now the left one, so moving right switches off.
    drag({left, right});
    expect(false, 4);
    // Setting the value in code is not reported, while activating it for accessibility below is.
    control->setOn(true);
    expect(true, 4);
    EXPECT_TRUE(control->accessibilityActivate());
    expect(false, 5);
    control->setEnabled(false);
    tap(left);
    expect(false, 5);
}

TEST_F(SmallControlsTests, SegmentedControlSelectsOneSegment)
{
    const auto control = addCounted<UISegmentedControl>({0, 0, 300, 29}, QStringList{"List", "Map", "Photos"});
    EXPECT_EQ(control->selectedSegmentIndex(), UISegmentedControl::noSegment);
    // Each segment is 100 points wide, so 150 is in the middle one. Tapping it again reports
    // nothing.
    tap({150, 15});
    EXPECT_EQ(control->selectedSegmentIndex(), 1);
    tap({150, 15});
    EXPECT_EQ(changes, 1);
    drag({{150, 15}, {280, 15}});
    EXPECT_EQ(control->selectedSegmentIndex(), 2);
    control->insertSegment("First", 0);
    // The selection stays with Photos, which moved from 2 to 3, and this is not reported.
    EXPECT_EQ(control->selectedSegmentIndex(), 3);
    EXPECT_EQ(changes, 2);
    EXPECT_EQ(control->title(control->selectedSegmentIndex()), "Photos");

    application.readsRightToLeft = true;
    control->setNeedsLayout();
    window->layoutIfNeeded();
    // From right to left the last segment is at the left edge, and it is already selected.
    tap({10, 15});
    EXPECT_EQ(control->selectedSegmentIndex(), 3);
    // The first subview remains the first segment in either direction.
    EXPECT_TRUE(control->subviews().front()->accessibilityActivate());
    EXPECT_EQ(control->selectedSegmentIndex(), 0);
    EXPECT_EQ(control->subviews().front()->accessibilityTraits(), TraitButton | TraitSelected);
    EXPECT_EQ(changes, 3);

    control->removeAllSegments();
    tap({10, 15});
    EXPECT_EQ(control->selectedSegmentIndex(), UISegmentedControl::noSegment);
    EXPECT_EQ(changes, 3);
}

TEST_F(SmallControlsTests, PageControlChangesPageOnTap)
{
    const auto control = addCounted<UIPageControl>({0, 0, 200, 37});
    control->setNumberOfPages(3);
    tap({180, 20});
    tap({180, 20});
    tap({180, 20}); // there is no fourth page
    EXPECT_EQ(control->currentPage(), 2);
    EXPECT_EQ(changes, 2);
    application.readsRightToLeft = true;
    // The right half now leads back to the page before.
    tap({180, 20});
    EXPECT_EQ(control->currentPage(), 1);
    control->accessibilityIncrement();
    // Spoken pages count from 1, so index 2 is page 3.
    EXPECT_EQ(control->accessibilityValue(), "page 3 of 3");
    EXPECT_EQ(changes, 4);
    control->setNumberOfPages(2);
    // The current page drops from index 2 to the last one left, without a report.
    EXPECT_EQ(control->currentPage(), 1);
    EXPECT_EQ(changes, 4);

    control->setDefersCurrentPageDisplay(true);
    const QImage before = control->picture(1);
    tap({180, 20});
    EXPECT_EQ(control->currentPage(), 0);
    // The page has changed but its dots wait for the update below.
    EXPECT_EQ(control->picture(1), before);
    control->updateCurrentPageDisplay();
    EXPECT_NE(control->picture(1), before);
}

TEST_F(SmallControlsTests, ActivityIndicatorAnimatesOnlyWhileVisible)
{
    const auto indicator = add<UIActivityIndicatorView>({0, 0, 20, 20});
    EXPECT_TRUE(indicator->isHidden());
    indicator->startAnimating();
    int frames = 0;
    UIScreen::main().setOutput([&] { ++frames; });
    Clock::advance(1);
    EXPECT_NEAR(frames, 12, 1);
    indicator->removeFromSuperview();
    Clock::advance(1);
    // Counting starts a second after the removal, so that a last frame caused by it does not
    // matter.
    frames = 0;
    Clock::advance(1);
    EXPECT_EQ(frames, 0);
    window->addSubview(indicator);
    Clock::advance(1);
    // Being back in the window is enough to go on; it was never stopped.
    EXPECT_NEAR(frames, 12, 1);
    indicator->stopAnimating();
    EXPECT_TRUE(indicator->isHidden());
    // The callback refers to the local counter and must be gone before that is.
    UIScreen::main().setOutput({});
}

TEST_F(SmallControlsTests, SliderMovesOnlyByItsKnob)
{
    const auto slider = addCounted<UISlider>({0, 0, 228, 31}); // a track of 200 points
    slider->setMaximumValue(100);
    // The track runs from 14 to 214, so 114 is half way.
    drag({{14, 15}, {114, 15}});
    EXPECT_NEAR(slider->value(), 50, 0.01);
    EXPECT_GT(changes, 0);
    // The knob is at 114, so a finger put down at 200 misses it.
    drag({{200, 15}, {14, 15}}); // beside the knob
    EXPECT_NEAR(slider->value(), 50, 0.01);
    slider->accessibilityIncrement();
    // One step is a tenth of the range, from 50 to 60.
    EXPECT_EQ(slider->accessibilityValue(), "60%");
    application.readsRightToLeft = true;
    slider->setValue(0);
    // From right to left, 0 is at 214 and the maximum at 14.
    drag({{214, 15}, {14, 15}});
    EXPECT_EQ(slider->value(), 100);
    slider->setEnabled(false);
    slider->accessibilityDecrement();
    EXPECT_EQ(slider->value(), 100);
}

TEST_F(SmallControlsTests, StepperStaysWithinItsRange)
{
    const auto stepper = addCounted<UIStepper>({0, 0, 94, 29});
    stepper->setMaximumValue(2);
    for (int times = 0; times < 3; ++times)
        tap({70, 15});
    EXPECT_EQ(stepper->value(), 2);
    // The third tap meets the maximum and reports nothing.
    EXPECT_EQ(changes, 2);
    tap({20, 15});
    EXPECT_EQ(stepper->value(), 1);
    stepper->setWraps(true);
    stepper->accessibilityIncrement();
    stepper->accessibilityIncrement();
    // With wrapping, 1 goes to 2 and then past the maximum to 0.
    EXPECT_EQ(stepper->value(), 0);
}
