#pragma once

#include "Platform/Maps/MKPlacemark.h"

class Address;

// The form in which placemarks are stored and passed on.
QVariantMap placemarkDescriptor(const MKPlacemark &placemark);
// What the descriptor leaves out is 0 or empty.
MKPlacemark placemarkWithDescriptor(const QVariantMap &descriptor);

MKPlacemark placemarkWithAddress(const Address &address);
