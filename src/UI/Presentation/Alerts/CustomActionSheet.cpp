/*
 * Puts a label with a brand-font title over each alert button of the sheet. This happens after
 * each layout, and a label from an earlier pass is reused, so labels don't pile up.
 */
#include "UI/Presentation/Alerts/CustomActionSheet.h"

#include "Platform/Containers/Alerts/AlertButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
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
    }
};

} // namespace

void CustomActionSheet::sheetDidLayoutSubviews(UIView &sheet)
{
    // Titles are handed out in the order in which the buttons are found. With three buttons and
    // two titles, the third button is skipped.
    auto title = buttonTitles_.begin();
    enumerateSubviews(sheet, [&](UIView &view) {
        const auto *button = dynamic_cast<AlertButton *>(&view);
        if (!button || title == buttonTitles_.end())
            return;
        auto *label = subviewOfClass<ButtonTitle>(view);
        if (!label) {
            const auto added = std::make_shared<ButtonTitle>();
            addFillingSubview(view, added, {0, 10, 0, 10});
            label = added.get();
        }
        label->setText(*title++);
    });
}
