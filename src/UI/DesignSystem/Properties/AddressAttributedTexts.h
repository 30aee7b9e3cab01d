#pragma once

#include "Platform/Text/AttributedString.h"

class Address;

// An address for lists and maps, with town and country shown below it.
AttributedString attributedCellTitle(const Address &address);
AttributedString attributedCellSubtitle(const Address &address);
AttributedString attributedAnnotationTitle(const Address &address);
AttributedString attributedAnnotationSubtitle(const Address &address);
AttributedString attributedLocationCellTitle(const Address &address); // title and subtitle combined
