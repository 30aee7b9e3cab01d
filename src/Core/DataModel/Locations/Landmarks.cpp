#include "Core/DataModel/Locations/Landmarks.h"

#include "FoundationExtensions/DynamicValue.h"

QVariantMap Landmarks::encodeToDictionary() const
{
    return response_.isEmpty() ? CityPart::encodeToDictionary() : response_;
}

bool Landmarks::initFromRemoteDictionary(const QVariantMap &response)
{
    // Files can't hold nulls, and an empty text in their place isn't a valid country.
    response_ = withoutNulls(response);
    return CityPart::initFromRemoteDictionary(response);
}
