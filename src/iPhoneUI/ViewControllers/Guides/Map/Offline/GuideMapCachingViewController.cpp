/*
 * Lays a nearly opaque white panel with two texts and an icon over a blurred picture of a map. The
 * constructor creates the views, viewDidLoad stacks them, and viewDidLayoutSubviews computes their
 * frames from the current size, so they follow a change of size.
 */
#include "iPhoneUI/ViewControllers/Guides/Map/Offline/GuideMapCachingViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// Everything is twice as large on a tablet.
static double sizeOnDevice(double size)
{
    return Device::isTablet() ? 2 * size : size;
}

static std::shared_ptr<UILabel> centredText(const QString &text, double fontSize, int lines)
{
    const auto label = styledLabel(text, resvanaSans().withSize(sizeOnDevice(fontSize)), QColor(0, 125, 172), lines);
    label->setTextAlignment(TextAlignment::Center);
    return label;
}

GuideMapCachingViewController::GuideMapCachingViewController()
    : mapImageView_(std::make_shared<UIImageView>(UIImage::named("blurredMap"))),
      tutorialView_(std::make_shared<UIView>()),
      optimizingLabel_(centredText(translatedStringForTag("ios_explorer_optimising_map_header"), 24, 2)),
      buttonIcon_(labelWithCustomFont(cityGuideFontWithSize(sizeOnDevice(160)), QChar(0xE61F), QColor(178, 140, 249))),
      bottomOptimizationLabel_(centredText(translatedStringForTag("ios_explorer_optimising_use_offline"), 16, 4))
{
}

void GuideMapCachingViewController::viewDidLoad()
{
    // Filling the view without distortion can make the picture larger than its frame, so the
    // excess is clipped.
    mapImageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    mapImageView_->setClipsToBounds(true);
    tutorialView_->setBackgroundColor(QColor(255, 255, 255, 230));
    // The picture is added first so that it lies beneath the panel. The panel's alpha of 230 out
    // of 255 lets about a tenth of it show through.
    addFillingSubview(*view(), mapImageView_);
    view()->addSubview(tutorialView_);
    for (const auto &label : {optimizingLabel_, buttonIcon_, bottomOptimizationLabel_})
        tutorialView_->addSubview(label);
}

void GuideMapCachingViewController::viewDidLayoutSubviews()
{
    const QSizeF whole = view()->bounds().size();
    const double width = 0.9 * whole.width(), height = 0.75 * whole.height();
    // In a view of 400 by 800, the panel is 360 by 600 at (20, 80). The frames below are relative
    // to the panel, not to the whole view.
    tutorialView_->setFrame({0.05 * whole.width(), 0.1 * whole.height(), width, height});
    optimizingLabel_->setFrame({0.1 * width, 0, 0.8 * width, 0.25 * height});
    // Sets just the centre, so the icon keeps the size it already has.
    buttonIcon_->setCenter({0.5 * width, 0.45 * height});
    bottomOptimizationLabel_->setFrame({0.1 * width, 0.7 * height, 0.8 * width, 0.25 * height});
}
