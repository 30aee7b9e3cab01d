#include "UI/Payment/Methods/RKCCreditCardCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Payment/Methods/CardFace.h"

#include <cmath>

static constexpr QSizeF cardFaceSize(169, 106);
static constexpr double cardPageWidth = 179;
static constexpr size_t numberOfCardFaces = 3;

RKCCreditCardCell::RKCCreditCardCell(Weak<RKCCreditCardCellDelegate> delegate)
    : strip_(std::make_shared<UIScrollView>())
{
    setClipsToBounds(true);
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    strip_->setDelegate(this);
    strip_->setShowsHorizontalScrollIndicator(false);
    while (faces_.size() < numberOfCardFaces) {
        faces_.push_back(makeCardFace());
        faces_.back()->setBounds({{}, cardFaceSize});
        strip_->addSubview(faces_.back());
    }
    enlargeCard(0);

    const auto title = styledLabel("payment_method_card"_tag, resvanaSubtitle(), resvanaNavyBlueColor());
    setAccessibilityText(*this, "payment_method_card");
    const auto useDifferentCard = std::make_shared<RUIButton>(RUIButtonStyleTertiaryRegular);
    showTranslation(*useDifferentCard, "use_new_credit_card");
    useDifferentCard->onTap([this, delegate] {
        if (delegate)
            delegate->creditCardCellWantsToAddNewCard(*this);
    });
    details_ = columnOf({strip_, useDifferentCard}, 14);

    UIView &content = *contentView();
    addConstrainedSubviews(content, {title, details_});
    activate({title->top() == content.top(), title->height() == collapsedHeight,
              title->leading() == content.leading() + 15, details_->top() == title->bottom(),
              details_->leading() == content.leading(), details_->trailing() == content.trailing(),
              strip_->height() == cardFaceSize.height()});
}

void RKCCreditCardCell::layoutSubviews()
{
    UITableViewCell::layoutSubviews();
    const double width = bounds().width();
    for (size_t page = 0; page < faces_.size(); ++page)
        faces_[page]->setCenter({width / 2 + double(page) * cardPageWidth, cardFaceSize.height() / 2});
    strip_->setContentSize({width + double(faces_.size() - 1) * cardPageWidth, cardFaceSize.height()});
}

void RKCCreditCardCell::scrollViewWillEndDragging(UIScrollView &strip, const QPointF &, QPointF &target)
{
    const double offset = strip.contentOffset().x();
    const double nearest = target.x() > offset ? std::ceil(offset / cardPageWidth) : std::floor(offset / cardPageWidth);
    const double page = std::clamp(nearest, 0.0, double(faces_.size() - 1));
    target.setX(page * cardPageWidth);
    UIView::animate(0.33, [&] { enlargeCard(size_t(page)); });
}

void RKCCreditCardCell::enlargeCard(size_t page)
{
    for (size_t index = 0; index < faces_.size(); ++index)
        faces_[index]->setTransform(index == page ? QTransform() : QTransform::fromScale(0.8, 0.8));
}
