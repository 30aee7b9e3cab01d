#include "Core/Networking/Requests/Account/RZKUserAvatarRequestConfig.h"

RZKUserAvatarRequestConfig::RZKUserAvatarRequestConfig(const QString &action) : action(action) {}

const Fields &RZKUserAvatarRequestConfig::fields() const
{
    using Self = RZKUserAvatarRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("action", &Self::action),
        field("photo_id", &Self::photoId),
    });
    return table;
}
