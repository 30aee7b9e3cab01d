/*
 * Lists the cards that pass the section's filter, followed by a row for adding one. Each update
 * builds the rows anew, and a tapped row hands its own card to the form, so row numbers never have
 * to be matched to the profile's cards.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileCreditCardSectionDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/ProfileFields/Fields/RZUserProfileCreditCardField.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Forms/RZUserProfileAddCCViewController.h"

bool RZUserProfileCreditCardSectionDataSource::lists(const CreditCard &card) const
{
    // One comparison serves both narrow filters: for Personal the right side is false, so only
    // cards that aren't business cards pass.
    return filter_ == Filter::All || card.businessCreditCard == (filter_ == Filter::Business);
}

void RZUserProfileCreditCardSectionDataSource::updateFields()
{
    RZUserProfileSectionDataSource::updateFields();
    RZUserProfileFields rows;
    // Stored cards A, B, C become the rows C, B, A.
    for (const auto &card : profile().creditCards | std::views::reverse) {
        if (lists(*card))
            rows.push_back(std::make_shared<RZUserProfileCreditCardField>(card));
    }
    // Added whatever the filter lets through, so a section without cards still has this row.
    rows.push_back(std::make_shared<RZUserProfileCreditCardField>());
    rows.back()->setTitle(filter_ == Filter::Business ? translatedStringForTag("pb_profile_add_business_cc")
                                                      : translatedStringForTag("pb_profile_add_cc"));
    setRows(std::move(rows));
}

void RZUserProfileCreditCardSectionDataSource::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // The cast relies on updateFields putting nothing but credit card fields into the rows.
    const auto row = std::static_pointer_cast<RZUserProfileCreditCardField>(profileFields()[size_t(path.row)]);
    present(std::make_shared<RZUserProfileAddCCViewController>(editor(), palette(), row->card(),
                                                               filter_ == Filter::Business));
}

QString RZUserProfileCreditCardSectionDataSource::headerTitle() const
{
    return filter_ == Filter::Business ? translatedStringForTag("my_business_credit_cards")
                                       : translatedStringForTag("pb_profile_header_payments");
}
