/*
 * Fills a catalogue sheet with three cards: the destination picker with its result, a list of
 * suggestions made from sample data, and the view for denied location access. For the first card,
 * the button calls choose, which presents the picker with the label as its delegate; the picker's
 * callback then writes the chosen place into the label and closes the picker.
 */
#include "iPhoneUI/ViewControllers/Destinations/Catalogue/Pages.h"

#include "Core/DataModel/Locations/Country.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Destinations/LocationAccess/RZLocationPermissionDeniedAlertView.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/DestinationList.h"
#include "iPhoneUI/ViewControllers/Destinations/SelectDestinationViewController.h"

namespace {

// Opens the destination picker and shows the result.
class ChosenDestination : public UILabel, public SelectDestinationViewControllerDelegate
{
public:
    ChosenDestination()
    {
        setText("Anywhere");
        setFont(resvanaBody());
        setTextColor(resvanaGrayColor());
    }

    void choose(UIViewController &from)
    {
        from.presentViewController(std::make_shared<SelectDestinationViewController>(this), true);
    }

    void selectDestinationViewControllerDidSelectDestination(SelectDestinationViewController &screen,
                                                             const std::shared_ptr<const Location> &location) override
    {
        setText(location->string());
        screen.dismissView();
    }
};

} // namespace

// Builds a sample city from a dictionary. The id is 1 and the country "fr" for all of them, so the
// samples can't be told apart by id.
static std::shared_ptr<const Location> city(const QString &name, const QString &label, int properties, bool isPopular)
{
    return locationFromDictionary(QVariantMap{{"dest_type", "city"},
                                              {"dest_id", 1},
                                              {"name", name},
                                              {"label", label},
                                              {"cc1", "fr"},
                                              {"nr_hotels", properties},
                                              {"is_popular", isPopular}});
}

static DestinationRows someRows()
{
    RZSearchOptions weekend;
    weekend.setNumberOfNights(2);
    const auto lyon = city("Lyon", "Lyon, Rhône-Alpes, France", 460, false);
    // Mixes different kinds of row: a popular city with many properties, a very long name with a
    // single property, a country, and a recent search for Lyon with a stay of two nights.
    return {city("Paris", "Paris, Ile de France, France", 2140, true),
            city("Saint-Remy-en-Bouzemont-Saint-Genest-et-Isson", "Champagne-Ardenne, France", 1, false),
            std::make_shared<Country>(CountryCode("fr"), "France"), RZDisambiguationRecentSearch(lyon, &weekend)};
}

void showDestinations(CatalogueSheet &sheet)
{
    const auto chosen = std::make_shared<ChosenDestination>();
    sheet.card("Where to?");
    sheet.add(chosen);
    // The button captures a plain pointer and so relies on the label that was added to the same
    // sheet.
    sheet.addButton("Choose a destination", [&sheet, chosen = chosen.get()] { chosen->choose(sheet); });

    sheet.card("Suggestions");
    const auto list = std::make_shared<DestinationList>(nullptr);
    list->setContent({.destinations = someRows(), .showSuggestion = true});
    sheet.add(list, 330);

    sheet.card("Location access denied");
    sheet.add(std::make_shared<RZLocationPermissionDeniedAlertView>(nullptr), scaledFontSizeForSize(250));
}
