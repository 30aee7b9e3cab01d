/*
 * Decides whether the guarantee is shown and where its page is. A Norwegian IP country or the
 * Norwegian app language is each enough to hide it.
 */
#pragma once

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Support/ApplicationServices.h"

struct RZBestPriceGuarantee
{
    // It isn't offered in Norway or in Norwegian.
    static bool shouldDisplayGuarantee()
    {
        return ApplicationServices::shared().ipCountryCode().code() != u"no"
            && ResvanaI18N::currentLanguageCode().code() != u"no";
    }
    static QUrl bestPriceUrl() { return ServerURLFunctions::rateGuaranteePageURL(); }
};
