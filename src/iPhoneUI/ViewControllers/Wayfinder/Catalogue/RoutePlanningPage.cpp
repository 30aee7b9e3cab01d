/*
 * Fills a catalogue sheet with a note and a button that presents the location picker inside a
 * navigation controller. The picker gets a factory for a geocoder with fixed results, and a
 * callback that ignores the chosen place and just closes the picker.
 */
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Navigation/Router.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Wayfinder/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Wayfinder/RoutePlanning/LocationPickerViewController.h"

namespace {

// Finds the same places for every text, because the application has no service for that.
class ExampleGeocoder : public Geocoder
{
public:
    // Answers within the call itself: the delegate must be set beforehand, and it has the results
    // before find() returns.
    void find(const QString &) override
    {
        delegate()->geocoderFinishedWithResults(
            *this,
            {{"Rossio", "Lisbon, Portugal", "pt", {38.7139, -9.1394}},
             {"Santa Apolónia", "Railway station, Lisbon, Portugal", "pt", {38.7138, -9.1227}}});
    }
};

} // namespace

void showRoutePlanning(CatalogueSheet &sheet)
{
    sheet.card();
    sheet.note("Without a geocoding service, the application finds no places; these are examples.");
    sheet.addButton(
        "Choose the start", guarded(&sheet, [&sheet] {
            const auto close = [](LocationPickerViewController &picker, const auto &) { popOrDismiss(picker); };
            presentScreen(sheet, [&] {
                return std::make_shared<ResvanaNavigationController>(std::make_shared<LocationPickerViewController>(
                    close, [] { return std::make_shared<ExampleGeocoder>(); }));
            });
        }));
}
