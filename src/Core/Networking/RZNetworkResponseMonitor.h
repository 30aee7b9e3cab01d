#pragma once

#include <QVariantMap>

struct URLResponse;

// Reports answers that belong to another method than the one that was called, as broken caches on the way give them.
class RZNetworkResponseMonitor
{
public:
    explicit RZNetworkResponseMonitor(QString source) : networkSource_(std::move(source)) {}
    void inspectResponse(const URLResponse &response, const QString &method, const QVariantMap &arguments) const;

private:
    QString networkSource_;
};
