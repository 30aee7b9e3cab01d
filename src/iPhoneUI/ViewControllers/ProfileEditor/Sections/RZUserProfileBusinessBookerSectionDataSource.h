#pragma once

#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileSectionDataSource.h"

// The switch for travelling on business. Users of the company travel tool always do, and don't see it.
class RZUserProfileBusinessBookerSectionDataSource : public RZUserProfileSectionDataSource
{
public:
    RZUserProfileBusinessBookerSectionDataSource();

private:
    QString headerTitle() const override { return {}; }
    bool isShownFor(const RZUserProfile &profile) const override { return !profile.isBusinessToolUser; }
    void setIsBusinessBooker(bool isBusinessBooker);
};
