/*
 * Shows the controls used for entering data: text fields with floating placeholders, toolbars for
 * the keyboard, counters, radio buttons and pickers. The helpers give each control sample values
 * and add it to the sheet, mostly in a state worth seeing, such as prefilled, at its limit or with
 * a row chosen. CityField, the one class here, is a text field that also answers its own requests
 * for suggestions. No values are read back, so nothing entered on the page leaves it.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Forms/KeyboardAccessoryToolbar.h"
#include "UI/Presentation/Forms/OptionsPickerView.h"
#include "UI/Presentation/Forms/RZFloatingPlaceholderTextFieldWithAutocomplete.h"
#include "UI/Presentation/Forms/RZPickerView.h"
#include "UI/Presentation/Forms/RZPlusMinusSelectionControl.h"
#include "UI/Presentation/Forms/RZRadioButtonGroup.h"
#include "UI/Presentation/Forms/RZStepper.h"

namespace {

// Completes the typed prefix with a city name.
class CityField : public RZFloatingPlaceholderTextFieldWithAutocomplete,
                  public RZFloatingPlaceholderTextFieldWithAutocompleteDelegate
{
public:
    // The field is its own delegate, so the pointer stays valid exactly as long as the field that
    // uses it.
    CityField()
    {
        setAutocompleteEnabled(true);
        setAutocompleteDelegate(this);
        autocompleteLabel()->setFont(resvanaSubtitle());
        autocompleteLabel()->setTextColor(resvanaGrayColor02());
    }

    QString floatingTextFieldSuggestionForText(RZFloatingPlaceholderTextFieldWithAutocomplete &,
                                               const QString &text) override
    {
        // Gives the first city that begins with the text, ignoring case: "b" or "BAR" yields
        // Barcelona, in the spelling of the list. The initials all differ, so at most one city
        // fits; with more cities, the order would decide. An empty text has to be ruled out,
        // because every name starts with it and Amsterdam would always be suggested. No match
        // gives an empty string.
        for (const QString city : {"Amsterdam", "Barcelona", "Copenhagen", "Lisbon", "New York"}) {
            if (!text.isEmpty() && city.startsWith(text, Qt::CaseInsensitive))
                return city;
        }
        return {};
    }
};

} // namespace

static void addGuestFields(CatalogueSheet &sheet)
{
    // Takes the base class, so plain autocomplete fields and the CityField are set up alike.
    const auto add = [&](const std::shared_ptr<RZFloatingPlaceholderTextField> &field, const QString &placeholder,
                         const QString &text) {
        const auto row = std::make_shared<UIView>();
        // The width of 0 is made up by the flexible width: the row is also 0 wide at this point,
        // so the field grows by the same amount and fills it. In a row 50 high, the field leaves
        // 20 above it and 1 below.
        field->setFrame({0, 20, 0, 29});
        field->setAutoresizingMask(FlexibleWidth);
        field->setFont(resvanaSubtitle());
        field->setTextColor(resvanaNavyBlueColor());
        field->setPlaceholder(placeholder);
        field->setText(text);
        field->setClearButtonMode(UITextFieldViewMode::WhileEditing);
        row->addSubview(field);
        sheet.add(row, 50);
    };
    sheet.card("Who stays");
    add(std::make_shared<RZFloatingPlaceholderTextFieldWithAutocomplete>(), "Guest name", "Ada Lovelace");
    add(std::make_shared<RZFloatingPlaceholderTextFieldWithAutocomplete>(), "Email", {});
    add(std::make_shared<CityField>(), "City, which is completed", {});

    sheet.card("Bars on the keyboard");
    // Both arrows, only the one back as in a last field, and none as in a form with a single
    // field.
    for (const auto &[hasPrevious, hasNext] : {std::pair(true, true), {true, false}, {false, false}}) {
        const auto bar = std::make_shared<KeyboardAccessoryToolbar>();
        bar->setPreviousEnabled(hasPrevious);
        bar->setNextEnabled(hasNext);
        sheet.add(bar, 44);
    }
}

static void addCounters(CatalogueSheet &sheet)
{
    const auto guests = std::make_shared<RZStepper>();
    // The size comes from the two constraints below; constraints derived from the frame would
    // contradict them.
    guests->setTranslatesAutoresizingMaskIntoConstraints(false);
    guests->setMinValue(1);
    guests->setMaxValue(4);
    guests->setValue(1);
    activate({guests->width() == 110, guests->height() == 30});
    const auto rooms = std::make_shared<RZPlusMinusSelectionControl>();
    rooms->setValue(12);
    const auto nights = std::make_shared<RZPlusMinusSelectionControl>();
    nights->setMaxValue(3);
    // Starts at the upper limit, to show the control with no room to go up.
    nights->setValue(3);
    // The 3 is part of the text and isn't taken from the control, so it must be changed along with
    // setMaxValue. The value 2 reads "2 of 3".
    nights->setFormatValue([](quint64 value) { return QString("%1 of 3").arg(value); });
    sheet.card("How many");
    sheet.addNamed("Guests", guests);
    sheet.addNamed("Rooms", rooms);
    sheet.addNamed("Nights", nights);
}

static void addPickers(CatalogueSheet &sheet)
{
    const auto group = std::make_shared<RZRadioButtonGroup>();
    RZRadioButtonGroup::Buttons buttons;
    for (const QString title : {"Hotel", "Flat", "Hostel"}) {
        const auto button = std::make_shared<UIButton>();
        button->setTitle(title);
        button->setTitleColor(resvanaGrayColor());
        // The selected button differs from the others by this colour alone.
        button->setTitleColor(resvanaBrightBlueColor(), StateSelected);
        buttons.push_back(button);
    }
    group->setButtons(buttons);
    // Group and row share the same buttons: the group gets them for the choice, the row only lays
    // them out. The braces copy the pointers into a new list for the row, which then fills the
    // group.
    const auto row = rowOf({buttons.begin(), buttons.end()});
    row->setDistribution(UIStackViewDistribution::FillEqually);
    addFillingSubview(*group, row);
    sheet.card("Where");
    sheet.add(group, 44);

    const auto smoking = std::make_shared<OptionsPickerView>();
    smoking->setOptions({{"1", "I'd prefer a non-smoking room"}, {"2", "I'd prefer a smoking room"}});
    // Refers to the key of the option, the first string of the pair, and not to its position. The
    // options must be set first for the key to be found.
    smoking->setSelectedOption("1");
    sheet.card("Smoking");
    sheet.add(smoking, 160);

    const auto arrival = std::make_shared<RZPickerView>();
    arrival->setItems({"From 14:00", "From 15:00", "From 16:00", "Later"});
    // Row 1 of component 0; rows count from 0, so this is "From 15:00".
    arrival->selectRow(1, 0);
    sheet.card("Arrival");
    sheet.add(arrival, 160);
}

void showForms(CatalogueSheet &sheet)
{
    addGuestFields(sheet);
    addCounters(sheet);
    addPickers(sheet);
}
