#include "Platform/Text/UIContentSizeCategory.h"

#include "Platform/Foundation/NotificationCenter.h"

const QString UIContentSizeCategoryDidChangeNotification = QStringLiteral("UIContentSizeCategoryDidChangeNotification");

namespace {

std::atomic<UIContentSizeCategory> preferredCategory = UIContentSizeCategory::Large;

} // namespace

UIContentSizeCategory preferredContentSizeCategory()
{
    return preferredCategory;
}

void setPreferredContentSizeCategory(UIContentSizeCategory category)
{
    if (preferredCategory.exchange(category) != category)
        NotificationCenter::post(UIContentSizeCategoryDidChangeNotification);
}
