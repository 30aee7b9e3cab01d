#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Prepares the upload of a profile picture, or asks whether it has been processed.
class RZKUserAvatarRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKUserAvatarRequestConfig(const QString &action);

    QString receiver() const override { return "mobile.userAvatar"; }
    const Fields &fields() const override;

    QString action; // "get_token_and_upload_url" or "get_user_avatar_status"
    quint64 photoId = unset;
};
