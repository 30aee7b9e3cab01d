#include "iPhoneUI/ViewControllers/Reserving/Cards/StoredCards/StoredCardCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/CreditCardImages.h"

StoredCardCell::StoredCardCell()
{
    textLabel()->setFont(resvanaSubtitleMedium());
    textLabel()->setTextColor(resvanaGrayColor01());
    textLabel()->setText(translatedStringForTag("use_new_credit_card"));
    imageView()->setImage(cardImageForType(nullptr));
}

StoredCardCell::StoredCardCell(const CreditCard &card, State state)
{
    textLabel()->setFont(resvanaSubtitle());
    textLabel()->setTextColor(resvanaNavyBlueColor());
    textLabel()->setText(card.maskedNumber());
    imageView()->setImage(cardImage(card));
    setAccessibilityValue(card.type ? card.type->string() : QString());
    if (state == State::Chosen)
        setAccessoryType(UITableViewCellAccessoryType::Checkmark);
    if (state == State::Unusable) {
        setBackgroundColor(QColor::fromRgbF(0.93f, 0.93f, 0.93f));
        textLabel()->setTextColor(QColor::fromRgbF(0.7f, 0.7f, 0.7f));
        textLabel()->setShadowColor(Qt::white);
        textLabel()->setShadowOffset({0, 1});
        imageView()->setAlpha(0.4);
    }
}
