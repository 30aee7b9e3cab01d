#pragma once

#include <QVariantMap>

struct URLResponse;

// Reports responses for a different method than the one called, which broken proxy caches can cause.
class RZNetworkResponseMonitor
{
public:
    explicit RZNetworkResponseMonitor(QString source) : networkSource_(std::move(source)) {}
    void inspectResponse(const URLResponse &response, const QString &method, const QVariantMap &arguments) const;

private:
    QString networkSource_;
};
