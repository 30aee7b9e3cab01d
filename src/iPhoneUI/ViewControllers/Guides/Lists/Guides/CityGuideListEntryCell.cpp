/*
 * Builds the card for one guide: a photo on top, and below it a row with the city, the stay and a
 * view for the state. The constructor lays out everything for the guide it gets, so another guide
 * or state needs a new cell. Only the progress of a download changes later, through an observer
 * that calls showProgress(). rowHeight() and the constraints share the text height and the gap,
 * and the photo takes the height that is left.
 */
#include "iPhoneUI/ViewControllers/Guides/Lists/Guides/CityGuideListEntryCell.h"

#include "Core/Guides/Download/RZTravelGuidesDownloader.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/GuideStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIProgressView.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/Chevrons.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/Lists/GuideImageView.h"
#include "UI/ViewUtilities/TableViewAdditions.h"

static const QColor guideCardBlue(0, 148, 220);

static constexpr double cardGap = 20;

// Used for both the row height and the constraint on the texts. If the two differed, the photo
// would gain or lose the difference.
static double textHeight()
{
    return scaledFontSizeForSize(47);
}

double CityGuideListEntryCell::rowHeight(double tableWidth)
{
    // A wide card would cut off the top of a low photo.
    const double photoHeight = tableWidth > 500 ? 280 : 100;
    // The gap below the card is part of the row. With a text height of 47, a table 375 wide gives
    // 100 + 47 + 20 = 167, and one 768 wide gives 280 + 47 + 20 = 347. A width of exactly 500
    // still gets the low photo.
    return photoHeight + textHeight() + cardGap;
}

static std::shared_ptr<UIButton> cardButton(TranslationTag title, const QColor &color, std::function<void()> action)
{
    const auto button = std::make_shared<UIButton>();
    button->titleLabel()->setFont(resvanaSystemFourteen());
    showTranslation(*button, title);
    button->setTitleColor(color);
    button->setContentEdgeInsets({6, 12, 6, 12});
    button->layer()->setBorderColor(color);
    button->layer()->setBorderWidth(1);
    button->layer()->setCornerRadius(6);
    button->onTap(std::move(action));
    return button;
}

CityGuideListEntryCell::CityGuideListEntryCell(const ListedGuide &guide, const Actions &actions)
    : titleLabel_(styledLabel(resvanaSystemSeventeen(), guideCardBlue)),
      checkInLabel_(styledLabel(resvanaBody(), QColor(124, 144, 166)))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    hideSeparator(*this);
    setBackgroundColor(QColor(242, 244, 246));
    contentView()->setBackgroundColor(QColor(242, 244, 246));
    titleLabel_->setText(guide.city.cityName);
    checkInLabel_->setMinimumScaleFactor(0.7); // months can be long
    // The label exists without a stay too, since defaultAccessibilityLabel() asks whether it is
    // hidden to decide what to read out.
    checkInLabel_->setHidden(!guide.stay);
    if (guide.stay)
        checkInLabel_->setText(
            localizedIosExplorerDownloadCheckIn(inDisplayFormat(guide.stay->checkIn, DisplayFormat::dMMMy)));

    const auto photo = std::make_shared<GuideImageView>();
    photo->showPhoto(guide.city.cityImageURL(), citySymbolImage(guide.city.cityUFI));
    // Needs titleLabel_ to exist already, because some states change its colour.
    const auto state = stateView(guide, actions);
    // A long city name has to give way, not the button or the progress bar.
    keepNaturalWidth(*state);
    const auto texts = rowOf({columnOf({titleLabel_, checkInLabel_}), state}, 8, UIStackViewAlignment::Center);
    const auto card = std::make_shared<UIView>();
    card->setBackgroundColor(Qt::white);
    card->layer()->setBorderColor(QColor(193, 191, 197));
    card->layer()->setBorderWidth(1);

    constexpr double margin = 16, padding = 12;
    addConstrainedSubviews(*card, {photo, texts});
    addConstrainedSubviews(*contentView(), {card});
    // The photo gets no height of its own. It is held between the top of the card and the texts,
    // which have a fixed height, so it fills the 100 or 280 that rowHeight() reserved.
    activate({card->top() == contentView()->top(), card->bottom() == contentView()->bottom() - cardGap,
              card->leading() == contentView()->leading() + margin,
              card->trailing() == contentView()->trailing() - margin, photo->top() == card->top(),
              photo->leading() == card->leading(), photo->trailing() == card->trailing(),
              texts->height() == textHeight(), texts->top() == photo->bottom(), texts->bottom() == card->bottom(),
              texts->leading() == card->leading() + padding, texts->trailing() == card->trailing() - padding});
}

// A phone downloads a guide when it is opened, so it shows no states.
std::shared_ptr<UIView> CityGuideListEntryCell::stateView(const ListedGuide &guide, const Actions &actions)
{
    if (!Device::isTablet())
        return labelWithCustomFont(resvanaFontWithSize(18), forwardChevron(), guideCardBlue);
    switch (guide.state) {
    case CityGuideState::Downloading: return makeProgress(guide.city.cityUFI);
    case CityGuideState::Stored:
        return cardButton("ios_explorer_download_remove"_tag, QColor(124, 144, 166), actions.deleteTapped);
    case CityGuideState::Available:
    case CityGuideState::NotAvailable: break;
    }
    // Reached for the two states that break out of the switch. A stored guide keeps the brighter
    // title colour from the constructor.
    titleLabel_->setTextColor(QColor(77, 116, 145));
    return cardButton("ios_explorer_download_download"_tag, guideCardBlue, actions.downloadTapped);
}

std::shared_ptr<UIView> CityGuideListEntryCell::makeProgress(qint64 ufi)
{
    constexpr double width = 150;
    titleLabel_->setTextColor(QColor(77, 116, 145));
    progressLabel_ = styledLabel(resvanaBodySmall(), guideCardBlue);
    progressLabel_->setTextAlignment(TextAlignment::Right);
    progressView_ = std::make_shared<UIProgressView>();
    progressView_->setProgressTintColor(guideCardBlue);
    progressView_->setTrackTintColor(QColor(219, 230, 241));
    activate({progressView_->width() == width});
    // Both views must exist by now, as showProgress() writes to them. The default index gives them
    // a first value until the observer reports one.
    showProgress({});
    // The observer captures this, so it must not outlive the cell. The subscription is therefore a
    // member of the cell.
    progress_ = RZTravelGuidesDownloader::defaultDownloader().addProgressObserverForGuide(
        ufi, [this](const RZOfflineGuideIndex &index) { showProgress(index); });
    return columnOf({progressLabel_, progressView_}, 6);
}

void CityGuideListEntryCell::showProgress(const RZOfflineGuideIndex &index)
{
    // The clamp keeps the text between 0 and 100. The conversion to int cuts off the fraction, so
    // 0.567 is shown as 56, and 100 appears only when the progress reaches 1.
    const double progress = std::clamp(index.progress(), 0.0, 1.0);
    // The last percent sign has no digit after it, so arg() leaves it in the text.
    progressLabel_->setText(QStringLiteral("%1 %2%")
                                .arg(translatedStringForTag("ios_explorer_downloading_media"))
                                .arg(int(progress * 100)));
    progressView_->setProgress(progress);
}

QString CityGuideListEntryCell::defaultAccessibilityLabel() const
{
    return checkInLabel_->isHidden() ? titleLabel_->text()
                                     : titleLabel_->text() + listSeparator() + checkInLabel_->text();
}
