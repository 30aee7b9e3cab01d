#pragma once

#include "Platform/Maps/MKMapType.h"

// The map type that the user chose last, for the maps of properties.
MKMapType storedMapType();
void setStoredMapType(MKMapType type);
