#pragma once

#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/PracticalInfoDataSource.h"

// What to do in the city, and what not to do.
class RZGuidePracticalsInfoDosAndDontsDataSource : public PracticalInfoDataSource
{
public:
    explicit RZGuidePracticalsInfoDosAndDontsDataSource(const QStringList &dosAndDonts);
};
