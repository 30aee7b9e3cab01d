/*
 * Adds nothing to the base class but a set of address fields and a title.
 */
#pragma once

#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileSectionDataSource.h"

// The home address.
class RZUserProfileOtherSectionDataSource : public RZUserProfileSectionDataSource
{
public:
    RZUserProfileOtherSectionDataSource();

private:
    QString headerTitle() const override;
};
