/*
 * Shows a row of equally wide day views inside a table cell. The constructor creates all of them
 * and starts the spinner in the middle of the row; setWeatherData then stops it and hands each
 * view either a day or nothing.
 */
#include "iPhoneUI/ViewControllers/Guides/Landing/Rows/RZKGuideLandingPageWeatherTableViewCell.h"

#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Views/Arrangement.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/Rows/RZGuideLandingPageWeatherView.h"

static constexpr size_t numberOfDays = 5;

RZKGuideLandingPageWeatherTableViewCell::RZKGuideLandingPageWeatherTableViewCell()
    : activityIndicator_(std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::White))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    std::generate_n(std::back_inserter(weatherViews_), numberOfDays,
                    [] { return std::make_shared<RZGuideLandingPageWeatherView>(); });
    const auto days = rowOf({weatherViews_.begin(), weatherViews_.end()});
    days->setDistribution(UIStackViewDistribution::FillEqually);
    addFillingSubview(*contentView(), days, {0, 8, 0, 8});
    addConstrainedSubviews(*contentView(), {activityIndicator_});
    // The fixed height of the row gives the cell its size, so the table doesn't jump when the
    // forecast arrives.
    activate({days->height() == 100, activityIndicator_->centerX() == contentView()->centerX(),
              activityIndicator_->centerY() == contentView()->centerY()});
    activityIndicator_->startAnimating();
}

void RZKGuideLandingPageWeatherTableViewCell::setWeatherData(const std::vector<GuideWeatherDay> &days)
{
    activityIndicator_->stopAnimating();
    // Three days give first = 1, so views 1 to 3 are filled. Two days also give first = 1, because
    // (5 - 2) / 2 rounds down, and the spare view is on the right. Days after the fifth are
    // dropped.
    const size_t shown = std::min(days.size(), numberOfDays), first = (numberOfDays - shown) / 2;
    for (size_t i = 0; i < numberOfDays; ++i) {
        const bool hasDay = i >= first && i < first + shown;
        weatherViews_[i]->setDay(hasDay ? std::optional(days[i - first]) : std::nullopt);
    }
}
