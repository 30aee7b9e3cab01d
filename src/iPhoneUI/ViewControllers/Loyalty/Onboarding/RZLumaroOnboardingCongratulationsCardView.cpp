/*
 * Lays out a card by frames computed from its size, with two rows of two round photos and a fifth
 * one below. The constructor creates all views but leaves the photos, their labels, the rays and
 * the button invisible. layoutSubviews hangs the subtitle on the headline and the button on the
 * last label, and centres the rays on the last photo. startAnimation changes only opacity and
 * scale, so it doesn't interfere with the positions set by layout.
 */
#include "iPhoneUI/ViewControllers/Loyalty/Onboarding/RZLumaroOnboardingCongratulationsCardView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Layers/CAShapeLayer.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/Aspiring/StarImage.h"
#include "UI/Loyalty/Cutouts/RZTransparentTextView.h"
#include "iPhoneUI/ViewControllers/Loyalty/Onboarding/RZCheckmarkedView.h"

// As fractions of the card.
static constexpr QPointF bubbleCenters[] = {{0.25, 0.34}, {0.75, 0.34}, {0.25, 0.55}, {0.75, 0.55}, {0.5, 0.73}};

static std::shared_ptr<UIView> checkMark()
{
    const auto badge = std::make_shared<RZTransparentTextViewRounded>();
    badge->setBackgroundColor(Qt::white);
    badge->label()->setFont(resvanaFontWithSize(10));
    badge->label()->setText(IconGlyph::check);
    badge->setSquare(true);
    return badge;
}

RZLumaroOnboardingCongratulationsCardView::RZLumaroOnboardingCongratulationsCardView(
    const std::vector<UIImage> &bubbleImages, const QStringList &bubbleLabels)
    : congratsLabel_(styledLabel(UIFont::systemFont(28, UIFontWeight::Light), Qt::white, 2)),
      subtitleLabel_(styledLabel(UIFont::systemFont(18, UIFontWeight::Light), Qt::white, 0)),
      actionButton_(std::make_shared<UIButton>()), rays_(std::make_shared<UIView>()),
      starImageView_(std::make_shared<UIImageView>())
{
    // The circles behind the last photo can reach beyond the card and are cut off at its edge.
    setClipsToBounds(true);
    showTranslation(*congratsLabel_, "ios_lu_onboarding_screen1_headline");
    congratsLabel_->setAccessibilityTraits(TraitHeader);
    subtitleLabel_->setText(translatedStringForTag("ios_lu_onboarding_screen1_line1") + '\n'
                            + translatedStringForTag("ios_lu_onboarding_screen1_line2"));
    actionButton_->titleLabel()->setFont(resvanaTitle());
    showTranslation(*actionButton_, "ios_lu_onboarding_screen1_cta");
    actionButton_->setTitleColor(Qt::white);
    actionButton_->setBackgroundColor(resvanaBrightBlueColor());
    actionButton_->setContentEdgeInsets({12, 16, 12, 16});
    actionButton_->layer()->setCornerRadius(4);
    actionButton_->setAlpha(0);
    rays_->setAlpha(0);

    // Added first, so that the rays lie behind the texts, the photos and the button.
    addSubview(rays_);
    for (int circle = 0; circle < 3; ++circle) {
        circleLayers_.push_back(std::make_shared<CAShapeLayer>());
        circleLayers_.back()->setFillColor(Qt::white);
        // Where all three circles overlap, the white adds up to about 27 %, as 1 - 0.9 * 0.9 * 0.9
        // = 0.271.
        circleLayers_.back()->setOpacity(0.1);
        rays_->layer()->addSublayer(circleLayers_.back());
    }
    rays_->addSubview(starImageView_);
    for (const auto &label : {congratsLabel_, subtitleLabel_}) {
        label->setTextAlignment(TextAlignment::Center);
        label->setMinimumScaleFactor(0.5);
        addSubview(label);
    }
    addSubview(actionButton_);
    // Images beyond the fifth are ignored. An image without a label gets an empty text, since
    // value() returns an empty string for an index out of range.
    for (size_t i = 0; i < std::min(bubbleImages.size(), std::size(bubbleCenters)); ++i)
        addBubble(bubbleImages[i], bubbleLabels.value(qsizetype(i)));
}

void RZLumaroOnboardingCongratulationsCardView::addBubble(const UIImage &image, const QString &city)
{
    const auto photo = std::make_shared<RZCheckmarkedView>(image, checkMark(), QPointF(10.0 / 3, 5));
    const auto label = styledLabel(city, resvanaBody(), Qt::white, 2);
    label->setTextAlignment(TextAlignment::Center);
    photo->setAlpha(0);
    // Shrunk to nothing until startAnimation lets it spring to full size.
    photo->setTransform(QTransform::fromScale(0, 0));
    label->setAlpha(0);
    addSubview(photo);
    addSubview(label);
    bubbles_.push_back({photo, label});
}

void RZLumaroOnboardingCongratulationsCardView::layoutSubviews()
{
    const QSizeF card = bounds().size();
    // Everything below depends on the size, so a pass with the same size can skip it, including
    // drawing the star again.
    if (card == previousSize_)
        return;
    previousSize_ = card;
    constexpr double margin = 5, centering = 11, gap = 8;
    const double textWidth = card.width() - 2 * margin;
    congratsLabel_->setFrame(
        {margin, card.height() / 16, textWidth, congratsLabel_->sizeThatFits({textWidth, 0}).height()});
    subtitleLabel_->setFrame({margin, congratsLabel_->frame().bottom() + gap, textWidth,
                              subtitleLabel_->sizeThatFits({textWidth, 0}).height()});

    const double side = card.width() / 4, labelWidth = card.width() / 2 - 50;
    // Stays at this value if there are no photos, and the button then goes right below the
    // subtitle.
    double bottom = subtitleLabel_->frame().bottom();
    for (size_t i = 0; i < bubbles_.size(); ++i) {
        const QPointF place = bubbleCenters[i];
        // Moves the outer columns 11 points towards the middle: on a card 320 wide, the left one
        // from 80 to 91 and the right one from 240 to 229. For right-to-left languages x is
        // mirrored afterwards, so the first photo is on the right.
        const double inwards = place.x() < 0.5 ? centering : place.x() > 0.5 ? -centering : 0;
        const double x = place.x() * card.width() + inwards;
        const QPointF center(isRightToLeft() ? card.width() - x : x, place.y() * card.height());
        // Bounds and centre are set instead of the frame, because the frame isn't reliable while a
        // transform scales the view to 0.
        bubbles_[i].photo->setBounds({0, 0, side, side});
        bubbles_[i].photo->setCenter(center);
        UILabel &label = *bubbles_[i].label;
        // The font has to be set before the label's height is measured with it.
        label.setFont(UIFont::systemFont(card.width() / 24));
        label.setFrame({center.x() - labelWidth / 2, center.y() + side / 2 + 1, labelWidth,
                        label.sizeThatFits({labelWidth, 0}).height()});
        bottom = label.frame().bottom();
    }
    const QSizeF button = actionButton_->intrinsicContentSize();
    actionButton_->setFrame({{(card.width() - button.width()) / 2, bottom + 12}, button});
    if (!bubbles_.empty())
        layOutRays({bubbles_.back().photo->center() - QPointF(side / 2, side / 2), QSizeF(side, side)});
}

// Expects the last photo's square in the card's coordinates. They hold for rays_ and its layers
// too, because these fill the card. The subtitle must already have its frame.
void RZLumaroOnboardingCongratulationsCardView::layOutRays(const QRectF &lastBubble)
{
    rays_->setFrame(bounds());
    double reach = lastBubble.center().y() - subtitleLabel_->frame().center().y();
    // Computed before the loop lowers reach, so the circles extend 100, 70 and 40 % of it beyond
    // the photo. With a reach of 200 and a photo 80 wide, the radii are 240, 180 and 120.
    const double step = 0.3 * reach;
    for (const auto &layer : circleLayers_) {
        QPainterPath circle;
        circle.addEllipse(lastBubble.adjusted(-reach, -reach, reach, reach));
        layer->setFrame(bounds());
        layer->setPath(circle);
        reach -= step;
    }
    const double side = lastBubble.width();
    starImageView_->setImage(starImage(16, side + 65, side + 50, QColor::fromRgbF(1, 1, 1, 0.1f)));
    starImageView_->sizeToFit();
    starImageView_->setCenter(lastBubble.center());
}

void RZLumaroOnboardingCongratulationsCardView::startAnimation()
{
    constexpr double interval = 0.1;
    const CAMediaTimingFunction linear = CAMediaTimingFunction::linear();
    double delay = 0;
    for (const Bubble &bubble : bubbles_) {
        UIView::animate({.duration = 0.05, .delay = delay, .curve = linear}, [&] {
            bubble.photo->setAlpha(1);
            bubble.label->setAlpha(1);
        });
        UIView::animate({.duration = 0.2, .delay = delay, .springDamping = 0.45, .springVelocity = 1},
                        [&] { bubble.photo->setTransform({}); });
        delay += interval;
    }
    // After the loop, delay is one interval past the last photo's start. Without photos, max()
    // keeps the result from becoming negative.
    UIView::animate({.duration = 0.85, .delay = std::max(delay - interval, 0.0), .curve = linear},
                    [this] { rays_->setAlpha(1); });
    UIView::animate({.duration = 0.85, .delay = delay + interval, .curve = linear},
                    [this] { actionButton_->setAlpha(1); });
}
