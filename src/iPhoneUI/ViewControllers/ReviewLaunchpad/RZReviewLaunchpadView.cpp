/*
 * Puts a transparent table over a photo cover, or shows a plain table if there is no hotel name.
 * With a cover, the table's top inset leaves the upper half free, and the scroll offset determines
 * the cover's frame. Layout and scrolling both end in updateCoverFrame(), which keeps the two in
 * step.
 */
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/RZReviewLaunchpadView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZGradientView.h"
#include "UI/Images/URLImageView.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

RZReviewLaunchpadView::RZReviewLaunchpadView(const QString &coveredHotelName)
{
    setBackgroundColor(Qt::white);
    setClipsToBounds(true);
    tableView_->setTableFooterView(std::make_shared<UIView>()); // no separators for missing rows
    if (!coveredHotelName.isEmpty())
        addCover(coveredHotelName);
    // Added after the cover, so that the rows scroll over it.
    addSubview(tableView_);
}

void RZReviewLaunchpadView::addCover(const QString &hotelName)
{
    coverView_ = std::make_shared<UIView>();
    coverView_->setBackgroundColor(Qt::black);
    coverView_->setClipsToBounds(true);
    coverImageView_ = std::make_shared<URLImageView>();
    coverImageView_->setFill(true);
    coverImageView_->setCornerRadius(0);
    coverImageView_->setClipsToBounds(true);
    const auto gradient = std::make_shared<RZGradientView>();
    gradient->setDirection(RZGradientDirection::BottomToTop);
    gradient->setLocationsAndAlphas({{0, 0.55}, {0.29, 0.4}, {0.7, 0.1}, {1, 0.5}}); // also behind the back button
    gradientView_ = gradient;

    const auto heading = styledLabel(resvanaHeading3(), Qt::white, 0),
               name = styledLabel(resvanaHeading1(), Qt::white, 0);
    showTranslation(*heading, "ios_reviews_header_review_stay");
    name->setText(hotelName);
    titleLabel_ = columnOf({heading, name});

    coverView_->addSubview(coverImageView_);
    coverView_->addSubview(gradientView_);
    addConstrainedSubviews(*coverView_, {titleLabel_});
    // Pinned to the bottom of the cover, the title moves up with the rows as the cover shrinks.
    activate({titleLabel_->leading() == coverView_->leading() + ReviewSpacing::medium,
              titleLabel_->trailing() == coverView_->trailing() - ReviewSpacing::medium,
              titleLabel_->bottom() == coverView_->bottom() - 24});
    addSubview(coverView_);
    tableView_->setBackgroundColor(Qt::transparent);
}

void RZReviewLaunchpadView::loadCoverImage(const QUrl &url)
{
    // The launchpad calls this in either case, and without a cover there is no image view.
    if (!coverImageView_)
        return;
    coverImageView_->setPhoto(std::make_shared<URLImage>(url));
    coverImageView_->loadImage();
}

void RZReviewLaunchpadView::layoutSubviews()
{
    UIView::layoutSubviews();
    tableView_->setFrame(bounds());
    if (coverView_) {
        const double top = bounds().height() / 2;
        // Runs on the first layout and when the height changes. Doing it on every layout would
        // throw the user back to the top. A height of 600 gives an inset of 300 and an offset of
        // -300, which puts the first row in the middle.
        if (tableView_->contentInset().top != top) {
            tableView_->setContentInset({top, 0, 0, 0});
            tableView_->setContentOffset({0, -top});
        }
    }
    updateCoverFrame();
}

void RZReviewLaunchpadView::updateCoverFrame()
{
    if (!coverView_)
        return;
    // The space above the rows. With a height of 600, an offset of -300 gives 300, -200 gives 200,
    // and from 0 on the cover has no height left.
    const double room = std::max(0.0, -tableView_->contentOffset().y());
    // At least half the view, so the photo keeps its size while rows cover it, and grows when the
    // list is pulled down: an offset of -400 makes it 400 high.
    const double imageHeight = std::max(room, bounds().height() / 2);
    coverView_->setFrame({0, 0, bounds().width(), room});
    // Centering the photo in the smaller cover gives the half speed: at an offset of -200 the rows
    // have moved by 100, and the photo by (200 - 300) / 2 = -50.
    coverImageView_->setFrame({0, (room - imageHeight) / 2, bounds().width(), imageHeight});
    gradientView_->setFrame(coverImageView_->frame());
}
