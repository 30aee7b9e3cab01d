/*
 * Shows the stored addresses with their types beneath, and a row for adding one while there is
 * room. updateFields copies the addresses into emails_ and builds the rows from that copy, in the
 * same order. A tap is then resolved by comparing its row number with the copy, so the two must
 * always be replaced together.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileEmailSectionDataSource.h"

#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ProfileFields/Cells/ProfileIcons.h"
#include "UI/ProfileFields/Fields/RZUserProfileStaticField.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Forms/RZUserEmailController.h"

// Limits the rows, not the stored addresses: emails_ keeps all of them.
static constexpr size_t maximumOfEmails = 3;

// "Primary, Business, Not confirmed"
static AttributedString typesOf(const RZEmailAddress &address)
{
    AttributedString types;
    // emailType is a set of bits, and this list fixes the order of the text whatever bits are set.
    // Primary and Unverified together give two parts with one separator, which is added only once
    // there is text before it.
    for (const auto type : {RZEmailAddress::Primary, RZEmailAddress::Business, RZEmailAddress::Unverified}) {
        if (!(address.emailType & type))
            continue;
        if (!types.isEmpty())
            types.append({listSeparator(), {.font = resvanaBodySmall(), .color = resvanaGrayColor()}});
        const UIFont font = type == RZEmailAddress::Unverified ? resvanaBodySmallLight() : resvanaBodySmallSemibold();
        types.append({RZEmailAddress::stringForType(type), {.font = font, .color = resvanaGrayColor()}});
    }
    return types;
}

void RZUserProfileEmailSectionDataSource::updateFields()
{
    RZUserProfileSectionDataSource::updateFields();
    emails_ = orEmpty(editor() ? editor()->profile() : nullptr).emailAddresses;
    RZUserProfileFields rows;
    for (const RZEmailAddress &address : emails_ | std::views::take(maximumOfEmails)) {
        const auto row = std::make_shared<RZUserProfileStaticField>();
        row->fieldView()->setPalette(palette()); // its colours don't replace those of the types
        row->fieldView()->installDisclosureIndicator();
        row->setTitle(address.email);
        row->setSubtitle(typesOf(address));
        rows.push_back(row);
    }
    // Two addresses leave room for the add row as the third; three or more leave none.
    if (rows.size() < maximumOfEmails) {
        const auto row = std::make_shared<RZUserProfileStaticField>();
        row->fieldView()->installDisclosureIndicator();
        row->setTitle(translatedStringForTag("email_address_add"));
        row->setImage(plusIcon());
        rows.push_back(row);
    }
    setRows(std::move(rows));
}

void RZUserProfileEmailSectionDataSource::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // With two addresses, rows 0 and 1 open a stored one, and row 2 is the add row, for which the
    // form gets nullopt. With four, the rows stop at 2, so each of them is a stored address.
    const bool isStored = size_t(path.row) < emails_.size();
    present(std::make_shared<RZUserEmailController>(
        editor(), palette(), isStored ? std::optional(emails_[size_t(path.row)]) : std::nullopt));
    GoogleAnalyticsHelper::trackEvent(isStored ? "edit_email_opened" : "add_email_opened", "user_profile");
}

QString RZUserProfileEmailSectionDataSource::headerTitle() const
{
    return translatedStringForTag("email_addresses");
}
