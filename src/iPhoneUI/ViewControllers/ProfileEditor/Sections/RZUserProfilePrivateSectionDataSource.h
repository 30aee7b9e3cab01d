#pragma once

#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileSectionDataSource.h"

class RZUserProfileOptionsField;

// The telephone number, the birthday, the gender and the smoking preference.
class RZUserProfilePrivateSectionDataSource : public RZUserProfileSectionDataSource
{
public:
    RZUserProfilePrivateSectionDataSource();
    void updateFields() override;

private:
    QString headerTitle() const override;

    std::shared_ptr<RZUserProfileOptionsField> gender_, smoking_;
};
