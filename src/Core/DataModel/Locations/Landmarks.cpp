#include "Core/DataModel/Locations/Landmarks.h"

QVariantMap Landmarks::encodeToDictionary() const
{
    return response_.isEmpty() ? CityPart::encodeToDictionary() : response_;
}

bool Landmarks::initFromRemoteDictionary(const QVariantMap &response)
{
    response_ = response;
    return CityPart::initFromRemoteDictionary(response);
}
