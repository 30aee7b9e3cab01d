#include "iPhoneUI/ViewControllers/Profile/Preferences/PreferenceLayout.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

std::shared_ptr<UIView> makePreferenceLayout(const QString &title, const QString &detail,
                                             std::vector<std::shared_ptr<UIView>> controls)
{
    const auto makeText = [](const QString &fontKey, const QString &colorKey) {
        const auto label = std::make_shared<UILabel>();
        label->setNumberOfLines(0);
        label->setTextAlignment(TextAlignment::Center);
        declareBinding(*label, "fontKeypath", fontKey);
        declareBinding(*label, "textColorKeypath", colorKey);
        return label;
    };
    const auto titleLabel = makeText("titleFont", "titleColor"), detailLabel = makeText("detailFont", "detailColor");
    titleLabel->setText(title);
    titleLabel->setAccessibilityTraits(TraitHeader);
    if (detail.isEmpty())
        declareBinding(*detailLabel, "textKeypath", "detail");
    else
        detailLabel->setText(detail);

    controls.insert(controls.begin(), columnOf({titleLabel, detailLabel}, 4));
    const auto root = std::make_shared<UIView>();
    addFillingSubview(*root, columnOf(std::move(controls), 16), {16, 20, 12, 20});
    return root;
}

void bindPreferenceStyles(SSVBindingsDictionary &objects)
{
    objects.set("titleFont", resvanaTitle());
    objects.set("titleColor", resvanaGrayColor01());
    objects.set("detailFont", resvanaSubtitleLight());
    objects.set("detailColor", resvanaGrayColor());
}
