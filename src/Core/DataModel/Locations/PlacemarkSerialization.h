#pragma once

#include "Platform/Maps/MKPlacemark.h"

class Address;

// The serialized form of a placemark. Not used yet.
QVariantMap placemarkDescriptor(const MKPlacemark &placemark);
// Missing fields are 0 or empty.
MKPlacemark placemarkWithDescriptor(const QVariantMap &descriptor);

MKPlacemark placemarkWithAddress(const Address &address);
