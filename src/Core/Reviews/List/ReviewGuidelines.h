#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

// Fetches the paragraphs of the review guidelines in the application's language. A response without them gives none.
RequestHandle fetchReviewGuidelines(std::function<void(const QVariantList &paragraphs, const Error &)> completion);
