#pragma once

#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileSectionDataSource.h"

// The company of a business traveller who doesn't use the company travel tool.
class RZUserProfileCompanyDetailsSectionDataSource : public RZUserProfileSectionDataSource
{
public:
    RZUserProfileCompanyDetailsSectionDataSource();

private:
    QString headerTitle() const override;
    bool isShownFor(const RZUserProfile &profile) const override
    {
        return profile.isBusinessBooker && !profile.isBusinessToolUser;
    }
};
