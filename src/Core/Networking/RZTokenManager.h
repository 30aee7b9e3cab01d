#pragma once

#include "Kernio/RZKHeaderMangler.h"
#include "Platform/Foundation/DispatchQueue.h"

#include <QString>

#include <mutex>

// Persists the token that the server issues, and sends it with each request.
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
