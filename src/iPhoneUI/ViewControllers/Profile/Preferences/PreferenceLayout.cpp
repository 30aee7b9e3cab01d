/*
 * Builds a column with a title and an explanation above the given controls, and supplies the
 * styles it is bound to. The labels hold key paths only, so a view has to put "title" and "detail"
 * into its dictionary as well as call bindPreferenceStyles().
 */
#include "iPhoneUI/ViewControllers/Profile/Preferences/PreferenceLayout.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

std::shared_ptr<UIView> makePreferenceLayout(std::vector<std::shared_ptr<UIView>> controls)
{
    const auto makeText = [](const QString &key) {
        const auto label = std::make_shared<UILabel>();
        label->setNumberOfLines(0);
        label->setTextAlignment(TextAlignment::Center);
        // One key yields three bindings: "title" also gives "titleFont" and "titleColor".
        declareBinding(*label, "textKeypath", key);
        declareBinding(*label, "fontKeypath", key + "Font");
        declareBinding(*label, "textColorKeypath", key + "Color");
        return label;
    };
    const auto titleLabel = makeText("title"), detailLabel = makeText("detail");
    titleLabel->setAccessibilityTraits(TraitHeader);
    controls.insert(controls.begin(), columnOf({titleLabel, detailLabel}, 4));
    return withMargins(columnOf(std::move(controls), 16), {16, 20, 12, 20});
}

// The names must match those that makeText() derives, or the labels find no style.
void bindPreferenceStyles(SSVBindingsDictionary &objects)
{
    objects.set("titleFont", resvanaTitle());
    objects.set("titleColor", resvanaGrayColor01());
    objects.set("detailFont", resvanaSubtitleLight());
    objects.set("detailColor", resvanaGrayColor());
}
