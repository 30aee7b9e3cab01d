/*
 * Keeps a map type in the user defaults as an integer, under one key for reading and writing.
 */
#include "UI/Maps/StoredMapType.h"

#include "Platform/Storage/UserDefaults.h"

static const QString savedMapType = QStringLiteral("default_map_type");

MKMapType storedMapType()
{
    return MKMapType(UserDefaults::standard()->integer(savedMapType));
}

void setStoredMapType(MKMapType type)
{
    UserDefaults::standard()->set(savedMapType, int(type));
}
