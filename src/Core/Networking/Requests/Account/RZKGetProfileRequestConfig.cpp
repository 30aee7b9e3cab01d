#include "Core/Networking/Requests/Account/RZKGetProfileRequestConfig.h"

const Fields &RZKGetProfileRequestConfig::fields() const
{
    using Self = RZKGetProfileRequestConfig;
    static const Fields table = RZKRequestConfig1::fields().with({
        field("cc_detail_level", &Self::ccDetailLevel),
        field("include_all_ccs", &Self::includeAllCcs),
        field("include_bbtool_info", &Self::includeBbtoolInfo),
        field("include_business_cc_info", &Self::includeBusinessCcInfo),
        field("include_cc_details", &Self::includeCcDetails),
        field("include_email_data", &Self::includeEmailData),
        field("include_email_info", &Self::includeEmailInfo),
        field("include_google_state", &Self::includeGoogleState),
        field("include_last_stayed_resvanas", &Self::includeLastStayedResvanas),
        field("include_preferred", &Self::includePreferred),
        field("include_price_buckets", &Self::includePriceBuckets),
        field("include_traveller_party", &Self::includeTravellerParty),
        field("mark_last_used_credit_card", &Self::markLastUsedCreditCard),
        field("preferred_travel_purpose", &Self::preferredTravelPurpose),
    });
    return table;
}
