/*
 * Registers a catalogue page that shows the date views with sample content. installUIDateViews()
 * passes showDateViews to the registry, and that function fills the sheet it receives: two rows of
 * paired fields, a calendar page and a search card. The dates are counted from today, so the page
 * looks different from day to day.
 */
#include "Core/Localization/Dates/DateStyle.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DateViews/NotSoBigDateView.h"
#include "UI/DateViews/RZDateView.h"
#include "UI/DateViews/RZPlaceOfInterestNewDesignView.h"
#include "UI/DateViews/RZSimpleDateWeekdayView.h"
#include "UI/Navigation/FeatureRegistry.h"

// Takes a field type that has a default constructor, setTitle() and setDate(), so that both kinds
// of field show the same stay of ten days.
template <class DateField>
static std::vector<std::shared_ptr<UIView>> stayFields()
{
    const auto checkin = std::make_shared<DateField>(), checkout = std::make_shared<DateField>();
    checkin->setTitle("Check-in");
    checkin->setDate(Calendar::today());
    checkout->setTitle("Check-out");
    checkout->setDate(Calendar::today().addDays(10));
    return {checkin, checkout};
}

static void showDateViews(CatalogueSheet &sheet)
{
    const QDate today = Calendar::today();
    sheet.card("Date fields");
    sheet.addRow(stayFields<RZDateView>(), 85);
    sheet.addRow(stayFields<RZSimpleDateWeekdayView>(), 64);

    const auto page = std::make_shared<NotSoBigDateView>();
    page->titleLabel()->setText("CHECK-IN");
    page->dayLabel()->setText(dateStyleDayOfMonth(today));
    page->monthLabel()->setText(dateStyleMonthName(today).toUpper());
    page->weekDayLabel()->setText(dateStyleShortWeekday(today).toUpper());
    sheet.add(page, 65);

    const auto card = std::make_shared<RZPlaceOfInterestNewDesignView>();
    card->imageView()->setImage(UIImage::named("StartScreen"));
    card->cityLabel()->setText("Lisbon");
    card->countryLabel()->setText("Portugal");
    // show() puts the titles in capitals itself, whereas the labels of the page above are filled
    // directly and need theirs in capitals already.
    card->checkInDateView()->show("Check-in", today);
    card->checkOutDateView()->show("Check-out", today.addDays(4));
    card->actionLabel()->setText("Resume search");
    sheet.card("Recent search");
    sheet.add(card, 186);
}

void installUIDateViews(FeatureRegistry &app)
{
    app.addCataloguePage({"Dates", "Date fields and the card of a recent search", showDateViews});
}
