/*
 * Shows the lowest and highest budget of the profile as text and as two slider handles, and stores
 * the ends that the user picks. userChanged carries the data from the profile to the label and the
 * slider; rangeSliderDidChangeSelectedValues carries it back. The profile counts price buckets
 * from 1 and keeps 0 for no choice, while the slider counts from 0, so each direction shifts by
 * one.
 */
#include "iPhoneUI/ViewControllers/Profile/Preferences/RKCPriceRangeView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/PreferenceTitle.h"
#include "iPhoneUI/ViewControllers/Profile/Preferences/PriceBuckets.h"

static constexpr int lastPriceBucket = int(priceBucketNames.size());

RKCPriceRangeView::RKCPriceRangeView()
    : labelTitle_(makePreferenceTitle()), labelRange_(styledLabel(resvanaSubtitle(), resvanaGrayColor(), 0)),
      sliderPriceRange_(std::make_shared<TTRangeSlider>())
{
    labelRange_->setTextAlignment(TextAlignment::Center);
    sliderPriceRange_->setLimits(0, lastPriceBucket - 1, 1);
    sliderPriceRange_->setTintColor(resvanaBrightBlueColor());
    sliderPriceRange_->setDelegate(this);
    addFillingSubview(*this, columnOf({columnOf({labelTitle_, labelRange_}, 4), sliderPriceRange_}, 8),
                      preferenceMargins);
    // Fills in the texts and handle positions, so it has to run after the slider has its limits.
    userChanged();
}

void RKCPriceRangeView::userChanged()
{
    // A user who hasn't chosen has 0 for both ends.
    const auto bucketOr = [](qint64 bucket, int end) {
        // A 0 becomes the given end, so a user without a choice sees the full range. Other values
        // are clamped because nameOf uses them, less one, as an index into priceBucketNames.
        return bucket ? int(std::clamp<qint64>(bucket, 1, lastPriceBucket)) : end;
    };
    const int lowest = bucketOr(profile().minimumBudgetRange, 1);
    const int highest = bucketOr(profile().maximumBudgetRange, lastPriceBucket);
    const auto nameOf = [](int bucket) { return translatedStringForTag(priceBucketNames[size_t(bucket - 1)]); };
    showTranslation(*labelTitle_, "ios_profile_estimated_budget");
    labelRange_->setText(nameOf(lowest) + QStringLiteral(" – ") + nameOf(highest));
    // Bucket 3 sits two steps from the left end.
    sliderPriceRange_->setSelection((lowest - 1) * sliderPriceRange_->step(),
                                    (highest - 1) * sliderPriceRange_->step());
    sliderPriceRange_->minimumHandle().setAccessibilityLabel(translatedStringForTag("ios_profile_budget_lowest"));
    sliderPriceRange_->minimumHandle().setAccessibilityValue(nameOf(lowest));
    sliderPriceRange_->maximumHandle().setAccessibilityLabel(translatedStringForTag("ios_profile_budget_highest"));
    sliderPriceRange_->maximumHandle().setAccessibilityValue(nameOf(highest));
}

void RKCPriceRangeView::rangeSliderDidChangeSelectedValues(TTRangeSlider &slider, double minimum, double maximum)
{
    if (!user())
        return;
    user()->edit([&](RZUserProfile &profile) {
        // The reverse of the shift in userChanged: with a step of 1, a handle at 2 is stored as
        // bucket 3. The cast drops a fraction, so 2.9 gives 3 too.
        profile.minimumBudgetRange = qint64(minimum / slider.step()) + 1;
        profile.maximumBudgetRange = qint64(maximum / slider.step()) + 1;
    });
    GoogleAnalyticsHelper::trackEvent("Preferred Budget Changed", "user_profile");
}
