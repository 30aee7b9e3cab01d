/*
 * Shows the profile's cards through a filter fixed at construction, so that two objects of one
 * class can serve as the personal and the business section.
 */
#pragma once

#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileSectionDataSource.h"

// Stored cards, the latest first, and a row that adds one.
class RZUserProfileCreditCardSectionDataSource : public RZUserProfileSectionDataSource
{
public:
    // All lets both kinds through, and shares its titles with Personal.
    enum class Filter { All, Personal, Business };

    explicit RZUserProfileCreditCardSectionDataSource(Filter filter) : filter_(filter) {}
    void updateFields() override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;

private:
    QString headerTitle() const override;
    bool lists(const CreditCard &card) const;

    const Filter filter_;
};
