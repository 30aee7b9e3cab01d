#include "iPhoneUI/ViewControllers/Results/Banners/RZSearchAssistantTableViewCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Results/Banners/AnswerButtons.h"

static std::shared_ptr<UILabel> label(const UIFont &font, const QColor &color)
{
    auto label = std::make_shared<UILabel>();
    label->setFont(font);
    label->setTextColor(color);
    label->setNumberOfLines(0);
    label->setHidden(true);
    return label;
}

static void showText(UILabel &label, const QString &text)
{
    label.setText(text);
    label.setHidden(text.isEmpty());
}

RZSearchAssistantTableViewCell::RZSearchAssistantTableViewCell(UITableViewCellStyle style,
                                                               const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), headerLabel_(label(resvanaTitleMedium(), resvanaNavyBlueColor())),
      titleLabel_(label(resvanaBody(), resvanaGrayColor01())),
      subtitleLabel_(label(resvanaBodySmall(), resvanaGrayColor())), answers_(std::make_shared<AnswerButtons>())
{
    setBackgroundColor(Qt::transparent);
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    answers_->firstButton()->onTap([this] {
        if (applyBlock_)
            applyBlock_();
    });
    answers_->secondButton()->onTap([this] {
        if (nopeBlock_)
            nopeBlock_();
    });
    arrange();
}

void RZSearchAssistantTableViewCell::arrange()
{
    constexpr double gap = 5, margin = 12;
    header_ = rowOf({headerLabel_}, margin, UIStackViewAlignment::Center);
    header_->setHidden(true);
    const auto column = columnOf({header_, titleLabel_, subtitleLabel_}, margin);

    const auto card = std::make_shared<UIView>();
    card->setBackgroundColor(Qt::white);
    card->layer()->setCornerRadius(3);
    card->setClipsToBounds(true);
    addFillingSubview(*contentView(), card, {gap, gap, 0, gap});
    addConstrainedSubviews(*card, {column, answers_});
    activate({
        column->top() == card->top() + margin,
        column->leading() == card->leading() + margin,
        column->trailing() == card->trailing() - margin,
        answers_->top() == column->bottom() + margin,
        answers_->leading() == card->leading(),
        answers_->trailing() == card->trailing(),
        answers_->bottom() == card->bottom(),
    });
}

void RZSearchAssistantTableViewCell::addPicture(const std::shared_ptr<UIView> &picture)
{
    header_->insertArrangedSubview(picture, 0);
}

void RZSearchAssistantTableViewCell::setHeaderText(const QString &text)
{
    showText(*headerLabel_, text);
    header_->setHidden(text.isEmpty());
}

void RZSearchAssistantTableViewCell::setTitleText(const QString &text)
{
    showText(*titleLabel_, text);
}

void RZSearchAssistantTableViewCell::setSubtitleText(const QString &text)
{
    showText(*subtitleLabel_, text);
}

void RZSearchAssistantTableViewCell::setYesText(const QString &text)
{
    answers_->firstButton()->setTitle(text);
}

void RZSearchAssistantTableViewCell::setNoText(const QString &text)
{
    answers_->secondButton()->setTitle(text);
}
