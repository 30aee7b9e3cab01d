#pragma once

#include "Platform/Text/AttributedString.h"

class Address;

// An address in lists and on maps, where town and country stand below it.
AttributedString attributedCellTitle(const Address &address);
AttributedString attributedCellSubtitle(const Address &address);
AttributedString attributedAnnotationTitle(const Address &address);
AttributedString attributedAnnotationSubtitle(const Address &address);
AttributedString attributedLocationCellTitle(const Address &address); // both in one text
