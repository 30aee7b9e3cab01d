#include "UI/DesignSystem/Buttons/BarButtons.h"

#include "Core/Localization/TranslatedStrings.h"

std::shared_ptr<UIBarButtonItem> cancelBarButton(std::function<void()> action)
{
    return std::make_shared<UIBarButtonItem>(translatedStringForTag("cancel"), UIBarButtonItemStyle::Plain,
                                             std::move(action));
}

std::shared_ptr<UIBarButtonItem> doneBarButton(std::function<void()> action)
{
    return std::make_shared<UIBarButtonItem>(translatedStringForTag("done"), UIBarButtonItemStyle::Done,
                                             std::move(action));
}
