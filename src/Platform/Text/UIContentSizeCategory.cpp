/*
 * Keeps the preferred text size in an atomic and posts a notification when it really changes.
 */
#include "Platform/Text/UIContentSizeCategory.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

namespace {

struct TextSizeSetting
{
    std::atomic<UIContentSizeCategory> category = UIContentSizeCategory::Large;
};

} // namespace

UIContentSizeCategory preferredContentSizeCategory()
{
    return deviceSingleton<TextSizeSetting>().category;
}

void setPreferredContentSizeCategory(UIContentSizeCategory category)
{
    // The exchange stores the new value before the post, so observers already read it; setting the
    // same size again posts nothing.
    if (deviceSingleton<TextSizeSetting>().category.exchange(category) != category)
        NotificationCenter::post(UIContentSizeCategoryDidChangeNotification);
}
