#include "UI/Presentation/Alerts/CustomActionSheet.h"

#include "Platform/Containers/AlertButton.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ViewTree.h"

namespace {

class ButtonTitle : public UILabel
{
public:
    ButtonTitle()
    {
        setFont(resvanaHeading1Bold());
        setMinimumScaleFactor(0.55);
        setTextAlignment(TextAlignment::Center);
        setIsAccessibilityElement(false);
        setTranslatesAutoresizingMaskIntoConstraints(false);
    }
};

} // namespace

void CustomActionSheet::sheetDidLayoutSubviews(UIView &sheet)
{
    constexpr double margin = 10;
    auto title = buttonTitles_.begin();
    enumerateSubviews(sheet, [&](UIView &view) {
        const auto *button = dynamic_cast<AlertButton *>(&view);
        if (!button || title == buttonTitles_.end())
            return;
        auto *label = subviewOfClass<ButtonTitle>(view);
        if (!label) {
            const auto added = std::make_shared<ButtonTitle>();
            view.addSubview(added);
            activate({
                added->leading() == view.leading() + margin,
                added->trailing() == view.trailing() - margin,
                added->top() == view.top(),
                added->bottom() == view.bottom(),
            });
            label = added.get();
        }
        label->setText(*title++);
    });
}
