#pragma once

#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileSectionDataSource.h"

// The first three email addresses, and a row that adds one if there are fewer.
class RZUserProfileEmailSectionDataSource : public RZUserProfileSectionDataSource
{
public:
    void updateFields() override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;

private:
    QString headerTitle() const override;

    std::vector<RZEmailAddress> emails_;
};
