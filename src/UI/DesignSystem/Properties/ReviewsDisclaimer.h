#pragma once

#include "Platform/Text/AttributedString.h"

#include <QVariantList>

// The rules that reviews follow, from the server's texts: titles, headings and paragraphs with bold words.
AttributedString reviewsFrom_ReviewsDisclaimer(const QVariantList &entries);
