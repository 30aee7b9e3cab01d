#include "iPhoneUI/ViewControllers/Search/Parts/SearchboxView.h"

#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/UIStackView.h"
#include "UI/DesignSystem/BigDateView.h"
#include "UI/DesignSystem/CustomButton.h"
#include "UI/DesignSystem/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Forms/RZStepperButton.h"

static constexpr double rowHeight = 44;
static constexpr QRectF dateFrame(0, 0, 100, 77);

static std::shared_ptr<UIView> destinationRow(const std::shared_ptr<UITextField> &field)
{
    const auto icon = labelWithCustomFont(resvanaFontWithSize(16), QChar(0xB012), Qt::gray);
    icon->setTextAlignment(TextAlignment::Center);
    activate({icon->width() == 36});
    field->setFont(resvanaBubble());
    const auto row = std::make_shared<UIStackView>(std::vector<std::shared_ptr<UIView>>{icon, field});
    row->setFrame({0, 0, 100, rowHeight});
    return row;
}

// What is shown in it is pressed as a whole.
static std::shared_ptr<UIControl> tapArea(const std::shared_ptr<UIView> &content)
{
    const auto area = std::make_shared<UIControl>(content->frame());
    content->setUserInteractionEnabled(false);
    content->setAutoresizingMask(FlexibleSize);
    area->addSubview(content);
    area->setAccessibilityTraits(TraitButton);
    activate({area->height() == content->frame().height()});
    return area;
}

SearchboxView::SearchboxView()
    : destinationTextField_(std::make_shared<UITextField>()),
      checkin_(std::make_shared<BigDateView>(dateFrame)), checkout_(std::make_shared<BigDateView>(dateFrame)),
      btnDestination_(tapArea(destinationRow(destinationTextField_))), btnCheckin_(tapArea(checkin_)), btnCheckout_(tapArea(checkout_)),
      lblNumberOfGuests_(std::make_shared<UILabel>()), lblGuestsPerRoom_(std::make_shared<UILabel>()),
      btnSearch_(std::make_shared<CustomButton>())
{
    onTap(*btnDestination_, &SearchboxViewDelegate::searchBoxDidSelectBtnDestination);
    onTap(*btnCheckin_, &SearchboxViewDelegate::searchBoxDidSelectBtnCheckin);
    onTap(*btnCheckout_, &SearchboxViewDelegate::searchBoxDidSelectBtnCheckout);
    onTap(*btnSearch_, &SearchboxViewDelegate::searchBoxActionSearch);
    btnSearch_->setBackgroundImage(UIImage::named("CallToActionBackgroundLight").stretchable(15, 15));
    btnSearch_->titleLabel()->setFont(resvanaTitleMedium());

    btnDestination_->setBackgroundColor(resvanaGrayColor05());
    btnDestination_->layer()->setCornerRadius(4);

    const auto dates = std::make_shared<UIStackView>(std::vector<std::shared_ptr<UIView>>{btnCheckin_, btnCheckout_});
    dates->setDistribution(UIStackViewDistribution::FillEqually);
    const auto rows = std::make_shared<UIStackView>(
        std::vector<std::shared_ptr<UIView>>{btnDestination_, dates, guestsView(), btnSearch_});
    rows->setAxis(UILayoutConstraintAxis::Vertical);
    rows->setSpacing(12);
    rows->setTranslatesAutoresizingMaskIntoConstraints(false);
    addSubview(rows);
    activate({
        btnSearch_->height() == rowHeight,
        rows->leading() == leading(),
        rows->trailing() == trailing(),
        rows->top() == top(),
        rows->bottom() == bottom(),
    });
}

std::shared_ptr<UIView> SearchboxView::guestsView()
{
    lblNumberOfGuests_->setFont(resvanaSubtitleMedium());
    lblNumberOfGuests_->setTextColor(resvanaNavyBlueColor());
    lblGuestsPerRoom_->setFont(resvanaBodySmall());
    lblGuestsPerRoom_->setTextColor(resvanaGrayColor());
    const auto texts = std::make_shared<UIStackView>(
        std::vector<std::shared_ptr<UIView>>{lblNumberOfGuests_, lblGuestsPerRoom_});
    texts->setAxis(UILayoutConstraintAxis::Vertical);

    const auto minus = std::make_shared<RZStepperButton>(RZStepperButtonType::Minus);
    const auto plus = std::make_shared<RZStepperButton>(RZStepperButtonType::Plus);
    onTap(*minus, &SearchboxViewDelegate::searchBoxDidSelectBtnMinusGuests);
    onTap(*plus, &SearchboxViewDelegate::searchBoxDidSelectBtnPlusGuests);
    minus->setAccessibilityLabel(QStringLiteral("−"));
    plus->setAccessibilityLabel(QStringLiteral("+"));
    for (const auto &button : {minus, plus})
        button->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    const auto guests = std::make_shared<UIStackView>(std::vector<std::shared_ptr<UIView>>{texts, minus, plus});
    guests->setAlignment(UIStackViewAlignment::Center);
    guests->setSpacing(20);
    return guests;
}

void SearchboxView::onTap(UIControl &control, Tapped tapped)
{
    control.onTap([this, tapped] {
        if (delegate_)
            (delegate_.get()->*tapped)(*this);
    });
}

void SearchboxView::layoutSubviews()
{
    const QString &destination = destinationTextField_->text();
    btnDestination_->setAccessibilityLabel(destination.isEmpty() ? destinationTextField_->placeholder() : destination);
    for (const auto &[button, date] : {std::pair(btnCheckin_, checkin_), std::pair(btnCheckout_, checkout_)}) {
        const QStringList texts{date->titleLabel()->text(), date->weekDayLabel()->text(), date->dayLabel()->text(),
                                date->monthLabel()->text()};
        button->setAccessibilityLabel(texts.join(' '));
    }
}
