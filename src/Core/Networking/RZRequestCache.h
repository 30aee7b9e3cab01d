#pragma once

#include "Platform/Foundation/DispatchQueue.h"

#include <QVariant>

class RZKXMLRequestConfig;

// Keeps answers for an hour, from run to run. One is given again only for the same method with the same arguments. From
// any thread.
class RZRequestCache
{
public:
    explicit RZRequestCache(const QString &folder);
    static std::shared_ptr<RZRequestCache> sharedCache();

    // Nothing when there is none.
    QVariant contentForRequest(const RZKXMLRequestConfig &request) const;
    void setContent(const QVariant &content, const RZKXMLRequestConfig &request) const;
    void removeAllContents() const;

private:
    QStringList files(const QString &pattern) const;

    const QString folder_;
    const DispatchQueue queue_{"RZRequestCache"};
};
