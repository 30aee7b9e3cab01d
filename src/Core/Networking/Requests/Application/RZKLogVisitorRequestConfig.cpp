#include "Core/Networking/Requests/Application/RZKLogVisitorRequestConfig.h"

const Fields &RZKLogVisitorRequestConfig::fields() const
{
    using Self = RZKLogVisitorRequestConfig;
    static const Fields table = RZKRequestConfig1::fields().with({
        field("experiment_id", &Self::experimentId),
        field("explanatory_response", &Self::explanatoryResponse),
        field("first_seen", &Self::firstSeen),
        field("goal", &Self::goal),
        field("is_copy", &Self::isCopy),
        field("slim_protocol", &Self::slimProtocol),
        field("stages_first_seens", &Self::stagesFirstSeens),
        field("variant", &Self::variant),
    });
    return table;
}
