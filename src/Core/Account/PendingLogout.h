#pragma once

#include "Core/Networking/RepeatedRequest.h"

// Ends sessions on the server after the device has signed out. Each is repeated until the server has ended it, also
// after a restart or while another user is signed in.
class PendingLogout
{
public:
    PendingLogout();
    void start(const QString &token);

private:
    RequestHandle send(const RepeatedRequest::Completion &completion);
    std::optional<QStringList> tokens() const;
    void finished(const QString &token, const Error &error, const RepeatedRequest::Completion &completion);

    QString latest_; // in case the keychain refused it
    RepeatedRequest request_;
};
