/*
 * Shows the controls that take text or a date: four fields with different keyboards, a search bar,
 * a text view and a date picker. None of them has a handler here, so what is typed stays in the
 * control. The order of calls in showTyping is the order of the cards.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/TextInput/Pickers/UIDatePicker.h"
#include "Platform/TextInput/UISearchBar.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/TextInput/UITextView.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static void addFields(CatalogueSheet &sheet)
{
    // Sets what the fields have in common, puts the field on the sheet and returns it, so that a
    // caller can still add what is special to one field. It refers to the local sheet parameter
    // and is used only within this function.
    const auto addField = [&](const QString &placeholder, UIKeyboardType keyboard) {
        const auto field = std::make_shared<UITextField>();
        field->setBorderStyle(UITextBorderStyle::RoundedRect);
        field->setPlaceholder(placeholder);
        field->setKeyboardType(keyboard);
        // The button for clearing shows up only during editing, and not on a field that is merely
        // filled.
        field->setClearButtonMode(UITextFieldViewMode::WhileEditing);
        sheet.add(field, 36);
        return field;
    };
    sheet.card("Who travels");
    // Starts each word with a capital, as suits names.
    addField("Name", UIKeyboardType::Default)->setAutocapitalizationType(UITextAutocapitalizationType::Words);
    addField("Email", UIKeyboardType::EmailAddress);
    addField("Telephone", UIKeyboardType::PhonePad);
    // Hides the characters as they are typed.
    addField("Password", UIKeyboardType::Default)->setSecureTextEntry(true);
}

static void addOthers(CatalogueSheet &sheet)
{
    const auto search = std::make_shared<UISearchBar>();
    search->setPlaceholder("City, hotel or address");
    search->setSearchBarStyle(UISearchBarStyle::Minimal);
    const auto wishes = std::make_shared<UITextView>();
    // Gives screen readers a name for the text view, which has no title or placeholder of its own;
    // the heading above is a separate element.
    wishes->setAccessibilityLabel("Wishes");
    wishes->setText("A quiet room, please, and a bed for a child.");
    wishes->setFont(resvanaSubtitle());
    wishes->setBackgroundColor(resvanaGrayColor05());
    wishes->layer()->setCornerRadius(8);

    sheet.card("Search");
    sheet.add(search, 44);
    sheet.card("Wishes");
    sheet.add(wishes, 96);
}

static void addDateFields(CatalogueSheet &sheet)
{
    const auto arrival = std::make_shared<UIDatePicker>();
    // Offers day, month and year without a time, so of the current moment set below only the date
    // shows.
    arrival->setDatePickerMode(UIDatePickerMode::Date);
    arrival->setDate(Calendar::now());
    sheet.card("Arrival");
    sheet.add(arrival, 180);
}

void showTyping(CatalogueSheet &sheet)
{
    addFields(sheet);
    addOthers(sheet);
    addDateFields(sheet);
}
