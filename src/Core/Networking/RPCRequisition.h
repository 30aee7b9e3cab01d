#pragma once

#include "Kernio/RZKRequisition.h"

// A legacy client request: serializes every value as a string and compresses long bodies.
class RPCRequisition : public RZKRequisition
{
public:
    RPCRequisition(const QString &method, const QVariantMap &params, const QVariantMap &postParams)
        : RZKRequisition(method, params), postParams_(postParams)
    {
    }

    RZKHost host() const override;
    QVariantMap requisitesForGet() const override;
    QVariantMap requisitesForPost() const override { return postParams_; }
    RZKRequestFormatter requestFormatter() const override;

private:
    QVariantMap postParams_;
};
