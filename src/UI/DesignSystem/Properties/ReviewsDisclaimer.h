#pragma once

#include "Platform/Text/AttributedString.h"

#include <QVariantList>

// The review guidelines, built from the server's titles, headings and paragraphs with bold words.
AttributedString reviewsFrom_ReviewsDisclaimer(const QVariantList &entries);
