#include "iPhoneUI/ViewControllers/Guides/Lists/Places/RZGuidePlacesListViewController.h"

#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/GuideRoutes.h"

RZGuidePlacesListViewController::RZGuidePlacesListViewController(const CityGuide &guide, const QString &title,
                                                                 const Places &places,
                                                                 const std::optional<PlacesListTracking> &tracking)
    : CityGuideDetailViewController(guide), tracking_(tracking), tableView_(std::make_shared<UITableView>()),
      column_(columnOf({tableView_})), places_(places)
{
    setTitle(title);
    tableView_->setDataSource(this);
    tableView_->setDelegate(this);
    tableView_->setTableFooterView(std::make_shared<UIView>()); // no lines below the last row
}

void RZGuidePlacesListViewController::viewDidLoad()
{
    addFillingSubview(*view(), column_);
}

void RZGuidePlacesListViewController::addBelowTable(const std::shared_ptr<UIView> &bar)
{
    column_->addArrangedSubview(bar);
}

void RZGuidePlacesListViewController::viewWillAppear(bool animated)
{
    CityGuideDetailViewController::viewWillAppear(animated);
    updateDistances();
    positionChanges_ = NotificationCenter::observe(ResvanaLocationManagerDidFinishNotification,
                                                   [this](const Notification &) { updateDistances(); });
    if (tracking_)
        tracking_->trackList(guide());
}

void RZGuidePlacesListViewController::viewDidDisappear(bool animated)
{
    CityGuideDetailViewController::viewDidDisappear(animated);
    positionChanges_.end();
}

void RZGuidePlacesListViewController::setPlaces(const Places &places, bool animated)
{
    const Places before = std::exchange(places_, places);
    const auto [old, now] = std::ranges::mismatch(before, places_);
    const std::vector<IndexPath> row{{0, int(now - places_.begin())}};
    if (animated && old != before.end() && std::equal(old + 1, before.end(), now, places_.end()))
        tableView_->deleteRowsAtIndexPaths(row, UITableViewRowAnimation::Automatic);
    else if (animated && now != places_.end() && std::equal(old, before.end(), now + 1, places_.end()))
        tableView_->insertRowsAtIndexPaths(row, UITableViewRowAnimation::Automatic);
    else
        tableView_->reloadData();
}

void RZGuidePlacesListViewController::selectPlace(const RZLocationRecord &place)
{
    const auto found = std::ranges::find(places_, place, &RZGuideLocation::locationRecord);
    if (found == places_.end())
        return;
    const IndexPath path{0, int(found - places_.begin())};
    tableView_->scrollToRowAtIndexPath(path, UITableViewScrollPosition::Middle, true);
    tableViewDidSelectRowAtIndexPath(*tableView_, path);
}

std::shared_ptr<UITableViewCell> RZGuidePlacesListViewController::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                                 const IndexPath &path)
{
    return cellForPlace(*places_[size_t(path.row)]);
}

std::shared_ptr<UITableViewCell> RZGuidePlacesListViewController::cellForPlace(const RZGuideLocation &place)
{
    const QString identifier = QStringLiteral("placeCell");
    auto cell = tableView_->dequeueReusableCellWithIdentifier(identifier);
    if (!cell)
        cell = std::make_shared<UITableViewCell>(UITableViewCellStyle::Default, identifier);
    cell->textLabel()->setText(place.locationName);
    return cell;
}

void RZGuidePlacesListViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    const auto place = places_[size_t(path.row)];
    RZCrashlyticsWrapper::setSelector("didSelectRowAtIndexPath", *this);
    const auto &[kind, identifier, name] = place->locationRecord;
    if (open(*this, GuidePlaceRoute{guide().city.cityUFI, kind, identifier}) && tracking_)
        tracking_->trackOpenedPlace(*place, guide());
}
