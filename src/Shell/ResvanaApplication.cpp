#include "Shell/ResvanaApplication.h"

#include "iPhoneUI/ViewControllers/DeveloperTools/CatalogueSettings.h"

bool ResvanaApplication::isRightToLeft() const
{
    return CatalogueSettings::isRightToLeft;
}
