#pragma once

#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileSectionDataSource.h"

// The saved travel groups, and a row that adds one.
class RZUserProfileGroupsSectionDataSource : public RZUserProfileSectionDataSource
{
public:
    RZUserProfileGroupsSectionDataSource();
    void updateFields() override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;

private:
    QString headerTitle() const override;

    std::vector<SavedGroup> groups_;
    Subscription days_; // the children's ages change
};
