/*
 * Assembles a pressable row and keeps its labels, which serve again for titleLabel() and for the
 * spoken description. Pressing changes only the background.
 */
#include "UI/Confirmation/CustomerService/ContactRow.h"

#include "Core/Localization/RightToLeftText.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/Chevrons.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// At least one label is needed, because titleLabel() returns the first.
ContactRow::ContactRow(const UIImage &icon, std::vector<std::shared_ptr<UILabel>> labels, Accessory accessory)
    : labels_(std::move(labels))
{
    // The row starts with the labels alone. The icon is then inserted at index 0 and the arrow
    // appended, so the order holds whichever of them is present.
    const auto row = rowOf({columnOf({labels_.begin(), labels_.end()}, 2)}, 12, UIStackViewAlignment::Center);
    if (!icon.isNull()) {
        const auto iconView = std::make_shared<UIImageView>(icon);
        iconView->setContentMode(UIViewContentMode::Center);
        // One width for all icons makes the texts of neighbouring rows line up.
        activate({iconView->width() == 28});
        row->insertArrangedSubview(iconView, 0);
    }
    if (accessory == Accessory::Disclosure) {
        const auto arrow = labelWithCustomFont(resvanaFontWithSize(18), forwardChevron(), resvanaGrayColor02());
        keepNaturalWidth(*arrow);
        row->addArrangedSubview(arrow);
    }
    // The contents don't take touches, so that a tap anywhere reaches the row itself.
    row->setUserInteractionEnabled(false);
    addFillingSubview(*this, row, {12, 20, 12, 14});
    activate({height() >= 44});
    setBackgroundColor(Qt::white);
}

void ContactRow::stateChanged()
{
    setBackgroundColor(isHighlighted() ? resvanaGrayColor04() : QColor(Qt::white));
}

QString ContactRow::defaultAccessibilityLabel() const
{
    // The texts are read on request, so later changes to the labels are included.
    QStringList texts;
    for (const auto &label : labels_)
        texts << label->text();
    return texts.join(listSeparator());
}
