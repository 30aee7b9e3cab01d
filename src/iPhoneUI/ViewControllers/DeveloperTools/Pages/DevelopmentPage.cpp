/*
 * Offers tools that act on the running application: choosing the server, deleting stored data,
 * replacing texts and looking up icons. Unlike samples of controls, the buttons here change shared
 * state, through the server configuration manager, the key-value storage, the translation settings
 * and the copy testing instance. Changes to texts are followed by a language notification, so that
 * observers can fetch them again. Handlers use plain pointers to the fields and labels, which the
 * sheet has to keep alive.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/CopyTesting.h"
#include "Platform/Controls/UISwitch.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/UITextField.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

#include <QRawFont>

// Adds the field to the sheet and also returns it, so that a button added later can read it.
// Capitalization is off because names and tags are used just as typed.
static std::shared_ptr<UITextField> addTextField(CatalogueSheet &sheet, const QString &placeholder)
{
    const auto field = std::make_shared<UITextField>();
    field->setBorderStyle(UITextBorderStyle::RoundedRect);
    field->setPlaceholder(placeholder);
    field->setAutocapitalizationType(UITextAutocapitalizationType::None);
    sheet.add(field, 36);
    return field;
}

static void addServers(CatalogueSheet &sheet)
{
    sheet.card("Servers");
    const auto current = CatalogueSheet::label({}, resvanaBody(), resvanaGrayColor());
    // Reads the address from the configuration each time and doesn't remember it, so it must be
    // called after a switch, not before. The first call below fills the label, which is created
    // empty.
    const auto showCurrent = [current = current.get()] {
        current->setText("In use: " + RZServerConfigurationManager::serverConfiguration()->xmlUrl.toString());
    };
    showCurrent();
    sheet.add(current);
    // Takes the switching method as a member pointer, so both shared servers go through the same
    // steps: forget the developer's name, switch, then refresh the label. The handler copies what
    // it needs, as title and choose are gone when it runs.
    const auto addChoice = [&](const QString &title, void (RZServerConfigurationManager::*choose)()) {
        sheet.addButton(title, [=] {
            ServerURLFunctions::resetCustomKVMUser();
            (RZServerConfigurationManager::instance().*choose)();
            showCurrent();
        });
    };
    addChoice("Production", &RZServerConfigurationManager::switchToProduction);
    addChoice("Staging", &RZServerConfigurationManager::switchToStaging);
    const auto developer = addTextField(sheet, "Developer's name");
    sheet.addButton("Developer's machine", [=, developer = developer.get()] {
        ServerURLFunctions::switchToVariant(false);
        // A refused name ends here with a message: it isn't stored and the label isn't refreshed.
        // The name is stored only after the switch has accepted it.
        if (!RZServerConfigurationManager::instance().switchToKVMForUser(developer->text()))
            return showMessage("A name has only letters, digits and hyphens.");
        ServerURLFunctions::setCustomKVMUser(developer->text());
        showCurrent();
    });
}

static void addStoredData(CatalogueSheet &sheet)
{
    // Pairs a storage domain with the text of its button. The domain decides what is deleted; the
    // label is only for display and for the message. The table is static, so it is built once, on
    // the first call.
    static const std::pair<QString, const char *> domains[] = {
        {KeyValueStorageSharedDomain, "Generic Domain"},
        {KeyValueStorageRecentsDomain, "Search History"},
        {KeyValueStorageAccountDomain, "User Account"},
        {kKeyValueStorageMessagesDomain, "Messages"},
        {KeyValueStorageCityGuideDomain, "Guides Metadata"},
        {RZGeoFenceManagerDomain, "Geo Fence Data"},
        {ResvanaCloudsDomain, "Resvanas Cloud"},
        {KeyValueStorageModestModeDomain, "Modest Mode"},
        {RZPhotoReviewStorageDomain, "Photo Reviews"},
        {RZLoginTrackerDomain, "Login Data Tracking"},
        {RZReviewOnTheGoStorageDomain, "On the Go Reviews"},
        {RZStartupLoginBannerDomain, "Login Banner Options"},
        {CopyTestingStorageDomain, "Copy Experiments Data"},
        {DeeplinkingParametersStorageDomain, "Deeplinking Metadata"},
        {P2GExperimentDomain, "P2G Experiment"},
    };
    sheet.card("Delete stored data");
    sheet.note("Restart the application afterwards.");
    for (const auto &[domain, label] : domains) {
        sheet.addButton(label, [domain = domain, label = QString(label)] {
            // Clears the whole domain as soon as the button is tapped, without asking first, and
            // then names what was deleted.
            KeyValueStorage::defaultStorage().clearDomain(domain);
            showMessage("Deleted: " + label);
        });
    }
}

static void addTexts(CatalogueSheet &sheet)
{
    sheet.card("Texts");
    const auto tags = std::make_shared<UISwitch>();
    // The switch starts from the actual setting, which outlives this page, and not from a default.
    // On means that translation is disabled.
    tags->setOn(ResvanaI18N::isTranslationDisabled());
    tags->on(ValueChanged, [tags = tags.get()] {
        ResvanaI18N::setTranslationDisabled(tags->isOn());
        // Posted after the setting has changed: observers that fetch their texts on this
        // notification would otherwise get the old ones.
        NotificationCenter::post(RZLanguageChange);
    });
    sheet.addNamed("Show tags instead of texts", tags);
    const auto tag = addTextField(sheet, "Tag"), text = addTextField(sheet, "Text");
    sheet.addButton("Replace the text", [tag = tag.get(), text = text.get()] {
        // Both fields are read at the moment of the tap. As above, the replacement must be in
        // place before the notification goes out.
        CopyTesting::instance().replaceText(tag->text(), text->text());
        NotificationCenter::post(RZLanguageChange);
    });
}

static void addIcons(CatalogueSheet &sheet)
{
    constexpr size_t iconsInRow = 5;
    const UIFont font = resvanaFontWithSize(24);
    // Needed only to ask which characters the icon font contains, so the family is enough and the
    // size plays no part.
    const QRawFont glyphs = QRawFont::fromFont(QFont(font.familyName()));
    std::vector<std::shared_ptr<UIView>> row;
    // Fills the row up to five with empty views, so that icons in a short last row keep the column
    // width of the others. Twelve icons give rows of 5, 5 and 2, the last with three blanks. The
    // exchange hands the views over and leaves the list empty for the next row.
    const auto addRow = [&] {
        while (row.size() < iconsInRow)
            row.push_back(std::make_shared<UIView>());
        sheet.addRow(std::exchange(row, {}), 52);
    };
    sheet.card("Icons");
    // Tries the 5120 codes from A000 to B3FF and skips those the font has no glyph for, so new
    // icons in this range appear by themselves.
    for (char16_t code = 0xA000; code < 0xB400; ++code) {
        if (!glyphs.supportsCharacter(QChar(code)))
            continue;
        // The icon in its own font, a line break, then its code in hexadecimal in the body font,
        // which is how an icon can be found in the source.
        AttributedString icon(QString(QChar(code)) + '\n', {.font = font});
        icon.append({QString::number(code, 16).toUpper(), {.font = resvanaBody()}});
        const auto label = styledLabel(resvanaBody(), resvanaNavyBlueColor(), 2);
        label->setTextAlignment(TextAlignment::Center);
        label->setAttributedText(icon);
        row.push_back(label);
        if (row.size() == iconsInRow)
            addRow();
    }
    // Without this check, a number of icons divisible by five would add a last row of nothing but
    // blanks.
    if (!row.empty())
        addRow();
}

void showDevelopment(CatalogueSheet &sheet)
{
    addServers(sheet);
    addStoredData(sheet);
    addTexts(sheet);
    addIcons(sheet);
}
