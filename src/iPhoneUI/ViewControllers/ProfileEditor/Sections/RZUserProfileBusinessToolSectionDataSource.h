#pragma once

#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileSectionDataSource.h"

class RZUserProfileStaticField;

// The company of a user of the company travel tool. Only its administrators can edit it.
class RZUserProfileBusinessToolSectionDataSource : public RZUserProfileSectionDataSource
{
public:
    RZUserProfileBusinessToolSectionDataSource();
    void updateFields() override;

private:
    QString headerTitle() const override;
    bool isShownFor(const RZUserProfile &profile) const override { return profile.isBusinessToolUser; }

    const std::shared_ptr<RZUserProfileStaticField> membership_, email_, emailExplanation_;
    RZUserProfileFields administratorFields_;
};
