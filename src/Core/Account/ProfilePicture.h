#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/RequestHandle.h"

#include <QImage>

#include <functional>

// The user's new picture, from its upload until the server has processed it. "isUploading" and "pendingPicture" are
// observable. Ends with the account's session. Main thread only.
class ProfilePicture : public Object
{
public:
    using Completion = std::function<void(const Error &)>;

    static ProfilePicture &shared();
    ProfilePicture();
    const Fields &fields() const override;

    bool isUploading() const { return isUploading_; }
    // Does nothing while an upload is running. Otherwise the completion runs once, unless the session ends.
    void upload(const QImage &picture, Completion completion);

    // Shown in place of the profile's picture. Null once the server has processed it.
    const QImage &pendingPicture() const { return pendingPicture_; }
    // Asks the server whether it has processed the picture. Does nothing without one, or while a request is running.
    void updateStatus();

private:
    void sendPicture(const QImage &picture, const QVariantMap &target, const Completion &completion);
    void finish(const Error &error, const Completion &completion);
    void forget();

    RequestHandle upload_, status_;
    bool isUploading_ = false;
    QImage pendingPicture_;
    Subscription sessionEnd_;
};
