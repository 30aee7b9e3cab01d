/*
 * Builds the ordered list of widgets for one stay and serves the table from it: the section is the
 * position in the list, and the row is the position in that widget's cells. Experiment variants
 * and the state of the attraction pass decide in the constructor which widgets take part. The
 * experiments are tracked there too, so each new data source repeats those calls.
 */
#include "iPhoneUI/ViewControllers/Destination/Screen/RZDestinationOSScreenDataSource.h"

#include "Core/AttractionPass/AttractionPassState.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/Actions/RZDestinationOSActionButtonsWidgetViewController.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/Actions/RZDestinationOSActionsListWidgetViewController.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/AttractionPass/RZDestinationOSAttractionPassWidgetViewController.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/HotelName/RZDestinationOSHotelNameWidgetViewController.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/Landmarks/RZDestinationOSNearestLandmarkWidgetViewController.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/RZDestinationOSDatesWidgetViewController.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/RZDestinationOSFeedbackViewController.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/Weather/RZDestinationOSWeatherWidgetViewController.h"

// The screen is taken as a Weak, since it holds this object and, through it, the widgets that
// refer back to it.
RZDestinationOSScreenDataSource::RZDestinationOSScreenDataSource(const std::shared_ptr<RZCompletedResvana> &resvana,
                                                                 const Weak<UIViewController> &screen)
{
    constexpr auto landmarkExperiment = "destos_nearest_landmark_iphone";
    trackExposure("destos_in_app_map_iphone");
    trackStage(1, landmarkExperiment);

    widgetControllers_ = {
        std::make_shared<RZDestinationOSHotelNameWidgetViewController>(resvana),
        std::make_shared<RZDestinationOSDatesWidgetViewController>(resvana),
        std::make_shared<RZDestinationOSActionsListWidgetViewController>(resvana, screen),
        std::make_shared<RZDestinationOSActionButtonsWidgetViewController>(resvana, screen),
    };
    // The variant is asked for first, so trackVariant() also runs for a stay whose pass isn't
    // offered.
    if (trackVariant("attraction_activate_pass_destination_os_entry_point_iphone") != 0
        && attractionPassState(*resvana) != AttractionPassState::NotOffered)
        widgetControllers_.push_back(std::make_shared<RZDestinationOSAttractionPassWidgetViewController>(resvana));
    if (trackVariant(landmarkExperiment) >= 2)
        widgetControllers_.push_back(std::make_shared<RZDestinationOSNearestLandmarkWidgetViewController>(resvana));
    // These two must stay the last ones added, because the swap below exchanges whatever is at the
    // end.
    widgetControllers_.push_back(std::make_shared<RZDestinationOSWeatherWidgetViewController>(resvana));
    widgetControllers_.push_back(std::make_shared<RZDestinationOSFeedbackViewController>(resvana));
    // Turns "..., weather, feedback" into "..., feedback, weather".
    if (trackVariant("destos_feedback_above_weather_iphone") == 1)
        std::swap(widgetControllers_.back(), widgetControllers_.rbegin()[1]);
}

// The cells are asked for anew each time. A widget that gains or loses rows must call its
// rows-changed handler, so that the table reloads before it uses the old count.
int RZDestinationOSScreenDataSource::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    return int(widgetControllers_[size_t(section)]->cells().size());
}

std::shared_ptr<UITableViewCell> RZDestinationOSScreenDataSource::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                                 const IndexPath &path)
{
    return widgetControllers_[size_t(path.section)]->cells()[size_t(path.row)];
}
