#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Foundation/Subscription.h"

#include <set>

// What the map of a guide can show, in the order in which the user chooses from it.
enum class GuideMapKind { Districts, Landmarks, Restaurants, CitySecrets, Favourites };
using GuideMapKinds = std::set<GuideMapKind>;

TranslationTag titleOfMapKind(GuideMapKind kind);

// An experiment adds saved places.
GuideMapKinds availableMapKinds();

// The user's last choice, which applies to all guides. At first it is everything.
GuideMapKinds loadLastFilter();
void storeCurrentFilter(const GuideMapKinds &filter);
Subscription observeFilter(std::function<void()> changed);
