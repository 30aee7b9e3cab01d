#include "Core/DataModel/Locations/Landmarks.h"

QVariantMap Landmarks::encodeToDictionary() const
{
    return answer_.isEmpty() ? CityPart::encodeToDictionary() : answer_;
}

bool Landmarks::initFromRemoteDictionary(const QVariantMap &answer)
{
    answer_ = answer;
    return CityPart::initFromRemoteDictionary(answer);
}
