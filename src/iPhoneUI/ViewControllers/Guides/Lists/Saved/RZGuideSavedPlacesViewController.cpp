#include "iPhoneUI/ViewControllers/Guides/Lists/Saved/RZGuideSavedPlacesViewController.h"

#include "Core/Guides/Goals/GuideEvents.h"
#include "Core/Guides/Goals/RZTravelGuidesGoalTracking.h"
#include "Core/Guides/SavedPlaces/RZTripAssistant.h"
#include "Core/Localization/Strings/GuideStrings.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Saved/RZGuideSavedPlaceTableViewCell.h"

// Skips places that have been removed from the guide.
static GuidePlaces<RZGuideLocation> savedPlacesIn(const CityGuide &guide)
{
    GuidePlaces<RZGuideLocation> places;
    for (const RZLocationRecord &record : guide.savedPlaces->orderedSavedPlaces()) {
        if (const auto place = guide.content->locationForRecord(record))
            places.push_back(place);
    }
    return places;
}

RZGuideSavedPlacesViewController::RZGuideSavedPlacesViewController(const CityGuide &guide)
    : RZGuidePlacesListViewController(guide, translatedStringForTag("ios_guides_savedplaces_name"),
                                      savedPlacesIn(guide)),
      noItemsMessageView_(styledLabel(resvanaSubtitle(), resvanaGrayColor(), 0))
{
    tableView().setBackgroundColor(resvanaGrayColor05());
    tableView().setSeparatorInset({});
    tableView().setRowHeight(RZGuideSavedPlaceTableViewCell::rowHeight());
    noItemsMessageView_->setText(localizedIosGuidesFavouritesEmpty(guide.city.cityName));
    noItemsMessageView_->setTextAlignment(TextAlignment::Center);
}

void RZGuideSavedPlacesViewController::viewDidLoad()
{
    constexpr double margin = 16;
    RZGuidePlacesListViewController::viewDidLoad();
    addConstrainedSubviews(*view(), {noItemsMessageView_});
    activate({noItemsMessageView_->leading() == view()->leading() + margin,
              noItemsMessageView_->trailing() == view()->trailing() - margin,
              noItemsMessageView_->centerY() == view()->centerY()});
}

void RZGuideSavedPlacesViewController::viewWillAppear(bool animated)
{
    RZGuidePlacesListViewController::viewWillAppear(animated);
    savedPlacesChanges_ = guide().savedPlaces->observe("savedPlaces", [this] { showSavedPlaces(true); });
    showSavedPlaces(false);
}

void RZGuideSavedPlacesViewController::viewDidAppear(bool animated)
{
    RZGuidePlacesListViewController::viewDidAppear(animated);
    trackPredefinedGoal("city_guides_saved_places_screen");
    RZTravelGuidesGoalTracking::sharedInstance().trackGuideUsagePoint();
}

void RZGuideSavedPlacesViewController::viewDidDisappear(bool animated)
{
    RZGuidePlacesListViewController::viewDidDisappear(animated);
    savedPlacesChanges_.end();
}

void RZGuideSavedPlacesViewController::showSavedPlaces(bool animated)
{
    setPlaces(savedPlacesIn(guide()), animated);
    noItemsMessageView_->setHidden(!places().empty());
}

std::shared_ptr<UITableViewCell> RZGuideSavedPlacesViewController::cellForPlace(const RZGuideLocation &place)
{
    const QString identifier = QStringLiteral("RZGuideSavedPlaceTableViewCell");
    auto cell = tableView().dequeueReusableCellWithIdentifier<RZGuideSavedPlaceTableViewCell>(identifier);
    if (!cell)
        cell = std::make_shared<RZGuideSavedPlaceTableViewCell>(identifier);
    cell->setLocation(place);
    return cell;
}

void RZGuideSavedPlacesViewController::tableViewCommitEditingStyle(UITableView &, UITableViewCellEditingStyle,
                                                                   const IndexPath &path)
{
    RZTripAssistant::forUFI(guide().city.cityUFI)->removeSavedPlace(places()[size_t(path.row)]->locationRecord);
    EventLog::skrell("guide_saved_places_item_deleted", guideEventData(guide()));
}
