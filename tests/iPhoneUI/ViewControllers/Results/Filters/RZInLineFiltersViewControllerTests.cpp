/*
 * Drives the filter screen through its accessible controls and compares the outcome with the
 * filters in the shared results. The screen is opened inside a navigation controller, and the
 * sliders are moved by keyboard, by screen reader steps or by a finger. Language and distance unit
 * are set before opening, so that the screen is built with them.
 */
#include "iPhoneUI/ViewControllers/Results/Filters/RZInLineFiltersViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/CutOffTexts.h"
#include "UI/DesignSystem/Controls/TTRangeSlider.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/ResultsUnderTest.h"

namespace {

class RZInLineFiltersViewControllerTests : public ResultsUnderTest
{
protected:
    void openFilters()
    {
        const auto screen = std::make_shared<RZInLineFiltersViewController>(results());
        driver.open(std::make_shared<ResvanaNavigationController>(screen));
        driver.settle();
    }

    // Reads the filter itself instead of the slider, so the tests see what a search would use.
    static const FilterRange &priceRange() { return results().filters().price.range(); }
};

} // namespace

TEST_F(RZInLineFiltersViewControllerTests, SlidersFollowKeyboardAndScreenReader)
{
    openFilters();
    const auto slider = subviewOfClass<TTRangeSlider>(*driver.window(), true);
    slider->minimumHandle().becomeFirstResponder();
    driver.press(Qt::Key_Right);
    // Without a minimum the next lines would have nothing to compare.
    ASSERT_TRUE(priceRange().minimum);
    EXPECT_TRUE(driver.sees("From " + driver.find("Lowest price").value() + " for 1 night"));

    // Far more steps than are needed to bring the upper handle down to the lower one. The strict
    // comparison below also fails if the two meet or if no maximum is set.
    for (int step = 0; step < 60; ++step)
        driver.find("Highest price").decrease();
    EXPECT_LT(priceRange().minimum, priceRange().maximum) << "the handles don't cross";

    driver.find("Longest distance").decrease();
    EXPECT_TRUE(results().filters().distance.range().maximum);
}

TEST_F(RZInLineFiltersViewControllerTests, FiltersByKilometresWhenShownInMiles)
{
    RZSettings::shared()->setDistanceUnit(DistanceUnit::Miles);
    openFilters();
    driver.find("Longest distance").decrease();
    // The filter stays in kilometres whatever unit is shown. value() throws if the step above set
    // no maximum.
    const double kilometres = results().filters().distance.range().maximum.value();
    const QString shown = driver.find("Longest distance").value();
    EXPECT_TRUE(shown.contains("mile")) << qPrintable(shown);
    // The first word of the shown text is the number of miles. Kilometres divided by miles gives
    // about 1.609, and the tolerance leaves room for the rounding of the text.
    EXPECT_NEAR(kilometres / shown.section(u' ', 0, 0).toDouble(), 1.609, 0.1);
    // Back at its end the slider removes the limit instead of setting it to the longest distance.
    driver.find("Longest distance").increase();
    EXPECT_FALSE(results().filters().distance.range().maximum) << "a single step back";
}

TEST_F(RZInLineFiltersViewControllerTests, MirrorsSlidersInArabic)
{
    speak("ar");
    openFilters();
    // The label is looked up by its tag, as the English name isn't on an Arabic screen.
    const QPointF handle = driver.find(translatedStringForTag("filters_price_minimum")).frame().center();
    // From right to left the scale begins at the right, so the handle for the minimum is there,
    // and dragging it to the left raises the price.
    EXPECT_GT(handle.x(), 300);
    driver.drag(handle, handle - QPointF(80, 0));
    driver.settle();
    EXPECT_TRUE(priceRange().minimum && !priceRange().maximum);
    EXPECT_EQ(cutOffTexts(*driver.window()), QStringList());
    Driver::saveScreenshot("Filters in Arabic");
}

TEST_F(RZInLineFiltersViewControllerTests, FacilitiesStayInPlaceWhenTheirNumbersChange)
{
    openFilters();
    const Control parking = driver.find("Parking");
    const auto &facilities = parking.view().superview()->subviews();
    // Both lambdas read the views anew on each call, so the same code gives the state before and
    // after the tap.
    const auto frames = [&] { return mapped(facilities, [](const auto &each) { return each->frame(); }); };
    const auto numbers = [&] {
        return mapped(facilities, [](const auto &each) { return each->accessibilityValue(); });
    };
    const auto framesBefore = frames();
    const auto numbersBefore = numbers();
    parking.tap();
    // Makes sure that the tap did change the numbers, otherwise unchanged frames would prove
    // nothing.
    EXPECT_NE(numbers(), numbersBefore);
    const auto isInPlace = [](const QRectF &frame, const QRectF &before) {
        return (frame.topLeft() - before.topLeft()).manhattanLength() < 2; // digits can differ by a pixel
    };
    // Also fails if facilities were added or removed, since the lengths have to match.
    EXPECT_TRUE(std::ranges::equal(frames(), framesBefore, isInPlace));
}

TEST_F(RZInLineFiltersViewControllerTests, CurrencyButtonOpensPicker)
{
    openFilters();
    driver.tap(button("Currency"));
    EXPECT_TRUE(driver.sees(button("Use this currency")));
    Driver::saveScreenshot("Filters with the currency sheet");
}
