#pragma once

#include "Kernio/RZKHeaderMangler.h"
#include "Platform/Foundation/DispatchQueue.h"

#include <QString>

#include <mutex>

// Keeps the token that the servers' methods hand out and want to see again with each call, from run to run.
class RZTokenManager : public RZKHeaderMangler
{
public:
    RZTokenManager();
    static const std::shared_ptr<RZTokenManager> &instance();

    QString token() const;
    void setToken(const QString &token);

    void mangleRequestHeaders(URLRequest &request) override;
    void parseResponseHeaders(const HTTPHeaders &headers) override;

private:
    const DispatchQueue queue_{"token value access"};
    mutable std::mutex mutex_;
    QString token_;
};
