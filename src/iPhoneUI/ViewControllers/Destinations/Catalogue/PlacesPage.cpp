/*
 * Fills a catalogue sheet with a destination search and with controls for the device's position
 * and location permission. Changing either control updates DevicePosition and then calls
 * findDevice, which restarts the location manager. When the manager finishes, its position goes to
 * the shared provider, and nearby places reach their list through the search service's delegate
 * call. The search works apart from this: edits to the field restart a LocationSearch, whose
 * results fill another list of the same kind.
 */
#include "iPhoneUI/ViewControllers/Destinations/Catalogue/Pages.h"

#include "Core/Locating/RZNearbySearchService.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Stores/Destinations/LocationSearch.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UISegmentedControl.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Positioning/DevicePosition.h"
#include "Platform/TextInput/UITextField.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

namespace {

using Locations = std::vector<std::shared_ptr<const Location>>;

// Stops the manager first, so that a lookup begun before the change doesn't carry on.
void findDevice()
{
    const auto &manager = ResvanaLocationManager::sharedLocationManager();
    manager->stop();
    manager->start();
}

// One place per line.
class PlaceList : public UILabel
{
public:
    PlaceList()
    {
        setFont(resvanaBody());
        setTextColor(resvanaGrayColor());
        // Zero lifts the limit on lines, which a list with one line per place needs.
        setNumberOfLines(0);
    }

    void show(const Locations &places)
    {
        QStringList lines;
        // The dash appears only with a second text: "Lyon – France", but plain "Lyon" if
        // substring() is empty.
        for (const auto &place : places)
            lines << place->string() + (place->substring().isEmpty() ? "" : " – " + place->substring());
        setText(lines.join('\n'));
    }
};

// Shows the device's location and nearby places.
class NearbyPlaceList : public PlaceList, public RZNearbySearchServiceDelegate
{
public:
    // The delegate and both observers are in place before findDevice runs, so a result that comes
    // at once isn't missed.
    NearbyPlaceList()
    {
        service_.setDelegate(this);
        found_ = NotificationCenter::observe(ResvanaLocationManagerDidFinishNotification, [](const Notification &) {
            const auto &manager = ResvanaLocationManager::sharedLocationManager();
            // Passes the position on without touching the label. The position is dereferenced, so
            // the manager must have one when it reports that it has finished.
            RZCurrentLocationProvider::sharedProvider()->setCurrentLocationPosition(*manager->currentLocation());
        });
        failed_ = NotificationCenter::observe(ResvanaLocationManagerDidFailNotification,
                                              [this](const Notification &) { setText("The location is unknown."); });
        findDevice();
    }

    void nearbySearchServiceDidUpdateNearbyLocations(RZNearbySearchService &, const Locations &places) override
    {
        show(places);
    }

private:
    RZNearbySearchService service_;
    Subscription found_, failed_;
};

// Segment indexes are cast straight to and from CLAuthorizationStatus, so the labels can't be
// reordered: index 2, "Denied", is the status with value 2.
class Permission : public UISegmentedControl
{
public:
    // In the order of the statuses.
    Permission() : UISegmentedControl({"Ask", "Barred", "Denied", "Always", "In use"})
    {
        const auto show = [this] { setSelectedSegmentIndex(int(DevicePosition::current().authorization)); };
        show();
        // Keeps the selected segment in step when other code changes the device's state.
        changes_ = NotificationCenter::observe(DevicePositionDidChangeNotification, [=](const auto &) { show(); });
        on(ValueChanged, [this] {
            DevicePosition::change([this](DevicePosition &device) {
                device.authorization = CLAuthorizationStatus(selectedSegmentIndex());
            });
            findDevice();
        });
    }

private:
    Subscription changes_;
};

class Suggestions : public PlaceList, public LocationSearchDelegate
{
public:
    void find(const QString &text)
    {
        // Ends the previous search before the text changes, so that results for "Ly" don't replace
        // those for "Lyon".
        search_.cancel();
        search_.setSearchString(text);
        search_.start();
    }

    void searchLocationReturnedWithResults(LocationSearch &, const Locations &places) override { show(places); }
    void searchLocationFailedWithError(LocationSearch &, const Error &error) override { setText(error.message()); }

private:
    LocationSearch search_{{}, this};
};

} // namespace

static void addDevice(CatalogueSheet &sheet)
{
    static constexpr std::pair<const char *, CLLocationCoordinate2D> places[]{
        {"Lisbon", {38.7107, -9.1366}}, {"Vienna", {48.2085, 16.3721}}, {"Kyoto", {35.0036, 135.7709}}};
    const auto place = std::make_shared<UISegmentedControl>();
    for (const auto &[name, coordinate] : places) {
        place->insertSegment(name, place->numberOfSegments());
        // Selects the segment just inserted if the device is exactly there; for Vienna the count
        // is then 2 and the index 1. At any other position no segment is selected here.
        if (DevicePosition::current().coordinate == coordinate)
            place->setSelectedSegmentIndex(place->numberOfSegments() - 1);
    }
    // Segments were inserted in the order of places, so the index fits both: 2 is Kyoto. The
    // handler captures a plain pointer because a shared one would make the control keep itself
    // alive.
    place->on(ValueChanged, [place = place.get()] {
        DevicePosition::change(
            [&](DevicePosition &device) { device.coordinate = places[place->selectedSegmentIndex()].second; });
        findDevice();
    });

    sheet.card("Device location");
    sheet.add(place);
    sheet.card("Location access");
    sheet.add(std::make_shared<Permission>());
    sheet.card("Nearby");
    sheet.add(std::make_shared<NearbyPlaceList>());
}

static void addSearch(CatalogueSheet &sheet)
{
    const auto field = std::make_shared<UITextField>();
    field->setBorderStyle(UITextBorderStyle::RoundedRect);
    field->setPlaceholder("City, region or airport");
    const auto suggestions = std::make_shared<Suggestions>();
    // Plain pointers again, since a shared pointer to the field inside its own handler would keep
    // the field alive.
    field->on(EditingChanged,
              [field = field.get(), suggestions = suggestions.get()] { suggestions->find(field->text()); });
    sheet.card("Where to?");
    sheet.add(field, 36);
    sheet.add(suggestions);
}

void showPlaces(CatalogueSheet &sheet)
{
    addSearch(sheet);
    addDevice(sheet);
}
