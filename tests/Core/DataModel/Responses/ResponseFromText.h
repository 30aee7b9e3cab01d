/*
 * Parses JSON text from tests through a QVariant, which is invalid if the text is malformed.
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

#include <QJsonDocument>

inline QVariant parsedJSON(const char *json)
{
    return QJsonDocument::fromJson(json).toVariant();
}

template <class T>
std::shared_ptr<const T> parseResponse(const char *json)
{
    return RZJSONWrapper::fromJSON<T>(parsedJSON(json));
}
