#pragma once

#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileSectionDataSource.h"

// The first and the last name, in the order of the application's language.
class RZUserProfileNameSectionDataSource : public RZUserProfileSectionDataSource
{
public:
    RZUserProfileNameSectionDataSource();
    void updateFields() override;

private:
    QString headerTitle() const override;

    const std::shared_ptr<RZUserProfileField> firstName_, lastName_;
};
