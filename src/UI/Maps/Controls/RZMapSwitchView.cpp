/*
 * Lays out a row of equally wide buttons and keeps at most one selected. The selection is stored
 * in the buttons themselves: setMode writes it and mode reads it back, with a button's place in
 * options_ as its index. Taps go through optionTapped, which reports the change, while setMode and
 * addOption change the selection silently.
 */
#include "UI/Maps/Controls/RZMapSwitchView.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Buttons/RZTitleAndImageButton.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/FrameArithmetic.h"

RZMapSwitchView::RZMapSwitchView()
{
    layer()->setBorderWidth(2);
    layer()->setBorderColor(Qt::black);
    layer()->setCornerRadius(4);
    setBackgroundColor(QColor::fromRgbF(1, 1, 1, 0.8f));
    // Cuts the option backgrounds to the rounded corners, along with any overhang from
    // layoutSubviews.
    setClipsToBounds(true);
}

void RZMapSwitchView::addOption(const QString &title, const UIImage &image, const UIImage &selectedImage)
{
    const auto button = std::make_shared<RZTitleAndImageButton>();
    button->titleLabel()->setFont(resvanaHeader2());
    button->setTitle(title);
    button->setImage(image);
    button->setImage(selectedImage, StateSelected);
    button->setTitleColor(Qt::black);
    button->setTitleColor(Qt::white, StateSelected);
    button->onTap(guarded(this, [this, index = options_.size()] { optionTapped(index); }));
    addSubview(button);
    options_.push_back(button);
    if (options_.size() == 1)
        setMode(0);
    invalidateIntrinsicContentSize();
    setNeedsLayout();
}

void RZMapSwitchView::removeAllOptions()
{
    // Afterwards mode() is empty until an option is added; that one gets index 0 and becomes
    // selected.
    for (const auto &option : std::exchange(options_, {}))
        option->removeFromSuperview();
    invalidateIntrinsicContentSize();
}

std::optional<size_t> RZMapSwitchView::mode() const
{
    const auto selected = std::ranges::find_if(options_, &UIButton::isSelected);
    return selected != options_.end() ? std::optional(size_t(selected - options_.begin())) : std::nullopt;
}

void RZMapSwitchView::setMode(size_t mode)
{
    for (size_t index = 0; index < options_.size(); ++index) {
        // An index past the end deselects every option, and mode() is then empty.
        options_[index]->setSelected(index == mode);
        options_[index]->setBackgroundColor(index == mode ? Qt::black : Qt::transparent);
    }
}

void RZMapSwitchView::optionTapped(size_t index)
{
    if (mode() == index)
        return;
    // Set first, so that a ValueChanged handler reads the new mode.
    setMode(index);
    sendActions(ValueChanged);
}

void RZMapSwitchView::layoutSubviews()
{
    for (size_t index = 0; index < options_.size(); ++index) {
        // Rounded up to leave no gaps: three options in a width of 100 get 34 each and end at 102.
        const double optionWidth = std::ceil(bounds().width() / double(options_.size()));
        options_[index]->setFrame({0, 0, optionWidth, bounds().height()});
        setLeading(*options_[index], double(index) * optionWidth);
    }
}

QSizeF RZMapSwitchView::sizeThatFits(const QSizeF &size) const
{
    double widest = 0;
    for (const auto &option : options_)
        widest = std::max(widest, option->sizeThatFits(size).width());
    return {widest * double(options_.size()), size.height()};
}

QSizeF RZMapSwitchView::intrinsicContentSize() const
{
    QSizeF largest(0, 0);
    for (const auto &option : options_)
        largest = largest.expandedTo(option->intrinsicContentSize());
    // Options of 80 by 20 and 95 by 18 give (95 + 20) * 2 = 230 by 20 + 16 = 36.
    return {(largest.width() + 20) * double(options_.size()), largest.height() + 16};
}
