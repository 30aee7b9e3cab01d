#pragma once

#include "Kernio/RZKHost.h"
#include "Kernio/RZKRequestFormatter.h"
#include "Platform/Foundation/Object.h"

enum class RZKHTTPMethod { GET, POST };

// A request: a server method and its untyped arguments. See RZKXMLRequestConfig for typed arguments.
class RZKRequisition : public Object
{
public:
    explicit RZKRequisition(QString receiver = {}, QVariantMap requisites = {})
        : receiver_(std::move(receiver)), requisites_(std::move(requisites))
    {
    }

    // The name of the server's method.
    virtual QString receiver() const { return receiver_; }
    virtual RZKHost host() const { return RZKHost::JSON; }
    // Relative to the host's base URL.
    virtual QString path() const { return receiver(); }

    // The arguments by the server's names.
    virtual QVariantMap requisites() const { return requisites_; }
    QVariant valueForRequisite(const QString &name) const { return requisites_.value(name); }
    // A null value removes the argument.
    void setValueForRequisite(const QVariant &value, const QString &name);

    // GET sends the arguments in the URL, POST in the body.
    RZKHTTPMethod HTTPMethod() const { return HTTPMethod_; }
    void setHTTPMethod(RZKHTTPMethod method) { HTTPMethod_ = method; }
    virtual QVariantMap requisitesForGet() const;
    virtual QVariantMap requisitesForPost() const;
    virtual RZKRequestFormatter requestFormatter() const { return formatterForQueryKeyValue; }

    // Requests waiting for a connection are sent in priority order.
    double priority = 0.5;
    // Retries after network errors, with delays of 1, 2, 4... seconds. The server may receive the request more than
    // once.
    int maxRetries = 0;

private:
    QString receiver_;
    QVariantMap requisites_;
    RZKHTTPMethod HTTPMethod_ = RZKHTTPMethod::GET;
};
