#include "iPhoneUI/ViewControllers/Results/List/LoadingHotelCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/RZAnimatedGradientView.h"
#include "UI/DesignSystem/ResvanaColors.h"

static constexpr double margin = 5, photoSide = 90, lineHeight = 12;
// Of the room beside the photo, and from the top of the card.
static constexpr struct
{
    double width, top;
} lines[] = {{0.8, 10}, {0.5, 32}, {0.65, 54}, {0.35, 118}};

LoadingHotelCell::LoadingHotelCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), card_(std::make_shared<UIView>())
{
    setBackgroundColor(Qt::transparent);
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setAccessibilityLabel(translatedStringForTag("searching"));
    card_->setBackgroundColor(Qt::white);
    contentView()->addSubview(card_);
    for (size_t part = 0; part <= std::size(lines); ++part) {
        parts_.push_back(std::make_shared<RZAnimatedGradientView>(resvanaGrayColor05(), resvanaGrayColor04()));
        card_->addSubview(parts_.back());
    }
}

void LoadingHotelCell::layoutSubviews()
{
    UITableViewCell::layoutSubviews();
    const double width = contentView()->bounds().width() - 2 * margin;
    card_->setFrame({margin, margin, width, height - margin});
    const auto place = [&](UIView &part, double start, const QSizeF &size, double top) {
        part.setFrame({isRightToLeft() ? width - start - size.width() : start, top, size.width(), size.height()});
    };
    place(*parts_[0], margin, {photoSide, photoSide}, margin);
    const double start = photoSide + 3 * margin;
    for (size_t line = 0; line < std::size(lines); ++line)
        place(*parts_[line + 1], start, {(width - start - margin) * lines[line].width, lineHeight}, lines[line].top);
}
