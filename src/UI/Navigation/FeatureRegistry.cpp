/*
 * Collects what features register and keeps each list sorted on insertion, so the accessors
 * needn't sort.
 */
#include "UI/Navigation/FeatureRegistry.h"

#include <algorithm>

// Places an item after those with an equal key, so ties keep the order of registration: a new 100
// goes between 100 and 200 in {100, 200}.
template <class Item, class Key>
static void insertSorted(std::vector<Item> &items, Item item, Key Item::*key)
{
    const auto position = std::ranges::upper_bound(items, item.*key, std::less(), key);
    items.insert(position, std::move(item));
}

void FeatureRegistry::addMenuEntry(TopLevelScreen entry)
{
    insertSorted(menuEntries_, std::move(entry), &TopLevelScreen::order);
}

void FeatureRegistry::addStartScreenPart(StartScreenPart part)
{
    insertSorted(startScreenParts_, std::move(part), &StartScreenPart::order);
}

void FeatureRegistry::addStartScreenButton(StartScreenButton button)
{
    insertSorted(startScreenButtons_, std::move(button), &StartScreenButton::order);
}

void FeatureRegistry::addCataloguePage(CataloguePage page)
{
    insertSorted(cataloguePages_, std::move(page), &CataloguePage::title);
}

std::vector<TopLevelScreen> FeatureRegistry::menuEntries() const
{
    std::vector<TopLevelScreen> entries = menuEntries_;
    // Conditions are evaluated on each call, on a copy, so an entry can come back later. One
    // without a condition is always listed.
    std::erase_if(entries, [](const TopLevelScreen &entry) { return entry.isListed && !entry.isListed(); });
    return entries;
}
