/*
 * Stores arguments and assigns them to the URL or the body by HTTP method, leaving the other map
 * empty.
 */
#include "Kernio/RZKRequisition.h"

#include "FoundationExtensions/DynamicValue.h"

void RZKRequisition::setValueForRequisite(const QVariant &value, const QString &name)
{
    if (isNullValue(value))
        requisites_.remove(name);
    else
        requisites_.insert(name, value);
}

QVariantMap RZKRequisition::requisitesForGet() const
{
    // Goes through the virtual requisites(), so arguments supplied by a subclass are included.
    return HTTPMethod_ == RZKHTTPMethod::GET ? requisites() : QVariantMap();
}

QVariantMap RZKRequisition::requisitesForPost() const
{
    return HTTPMethod_ == RZKHTTPMethod::POST ? requisites() : QVariantMap();
}
