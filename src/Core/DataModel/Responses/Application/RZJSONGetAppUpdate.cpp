#include "Core/DataModel/Responses/Application/RZJSONGetAppUpdate.h"

const Fields &RZJSONGetAppUpdate::fields() const
{
    using Self = RZJSONGetAppUpdate;
    static const Fields table = RZJSONWrapper::fields().with({
        field("country", &Self::country),
        field("is_logged_in", &Self::is_logged_in),
        field("last_copy_update", &Self::last_copy_update),
        field("message", &Self::message),
        field("proceed", &Self::proceed),
        field("server_time", &Self::server_time),
        field("status", &Self::status),
        field("usp_figures", &Self::usp_figures),
        field("auth_token_validation", &Self::auth_token_validation),
        field("patch_data", &Self::patch_data),
        field("mute_skrells", &Self::mute_skrells),
        field("freeze_threshold", &Self::freeze_threshold),
    });
    return table;
}
