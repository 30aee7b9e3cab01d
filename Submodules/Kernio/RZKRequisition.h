#pragma once

#include "Kernio/RZKHost.h"
#include "Kernio/RZKRequestFormatter.h"
#include "Platform/Foundation/Object.h"

enum class RZKHTTPMethod { GET, POST };

// One request: a method of the server and its arguments, here by name alone. RZKXMLRequestConfig types them.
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
    // Below the host's base address.
    virtual QString path() const { return receiver(); }

    // The arguments by the server's names.
    virtual QVariantMap requisites() const { return requisites_; }
    QVariant valueForRequisite(const QString &name) const { return requisites_.value(name); }
    // Nothing removes the argument.
    void setValueForRequisite(const QVariant &value, const QString &name);

    // GET has the arguments in the address, POST in the body.
    RZKHTTPMethod HTTPMethod() const { return HTTPMethod_; }
    void setHTTPMethod(RZKHTTPMethod method) { HTTPMethod_ = method; }
    virtual QVariantMap requisitesForGet() const;
    virtual QVariantMap requisitesForPost() const;
    virtual RZKRequestFormatter requestFormatter() const { return formatterForQueryKeyValue; }

    // Requests that wait for a connection leave in the order of their priorities; 0.5 is the usual one.
    double priority = 0.5;
    // How often it is sent again when the network fails, after 1 second, 2, 4 and so on. The server may then get it
    // more than once.
    int maxRetries = 0;

private:
    QString receiver_;
    QVariantMap requisites_;
    RZKHTTPMethod HTTPMethod_ = RZKHTTPMethod::GET;
};
