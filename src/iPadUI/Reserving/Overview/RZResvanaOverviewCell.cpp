/*
 * Draws the summary of a reservation: a photo and logo on the left, text blocks with lines under
 * them on the right, then the total, and a savings line at the bottom. reloadData() fills the
 * fixed views, rebuilds the blocks and asks for a layout, in which arrange() stacks the views from
 * the top down and returns the size they need. The reservation is shared, not copied, so a change
 * to it shows after the next reloadData().
 */
#include "iPadUI/Reserving/Overview/RZResvanaOverviewCell.h"

#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"
#include "UI/Images/URLImageView.h"
#include "UI/Partners/RZVeltranoLogoView.h"
#include "UI/StaySummary/Loyalty/LumaroSavings.h"
#include "UI/StaySummary/Loyalty/RZResvanaOverviewLumaroView.h"
#include "iPadUI/Reserving/Overview/RZResvanaOverviewCheckInOutView.h"
#include "iPadUI/Reserving/Overview/RZResvanaOverviewHotelView.h"
#include "iPadUI/Reserving/Overview/RZResvanaOverviewRoomBlockView.h"
#include "iPadUI/Reserving/Overview/RZResvanaOverviewTotalPriceView.h"

class RZResvanaOverviewCell::Content : public FrameLayoutView
{
public:
    Content(std::shared_ptr<const Resvana> stay, LumaroLine lumaroLine)
        : stay_(std::move(stay)), lumaroLine_(lumaroLine)
    {
        hotelImageView_->setFill(true);
        hotelImageView_->setCornerRadius(3);
        hotelImageView_->setClipsToBounds(true);
        veltranoLogoView_->setIsVertical(true);
        addSubviews({hotelImageView_, veltranoLogoView_, totalPriceView_, lumaroView_});
        reloadData();
    }

    void reloadData()
    {
        // Without a hotel the views keep what they last showed.
        if (!stay_->hotel())
            return;
        const Hotel &hotel = *stay_->hotel();
        hotelImageView_->setPhoto(std::make_shared<URLImage>(mainPicture150URL(hotel).URL));
        hotelImageView_->loadImage();
        veltranoLogoView_->setHidden(!hotel.isHotelVeltrano);
        reloadBlocks();
        totalPriceView_->reloadData(*stay_);
        reloadLumaroLine();
        setNeedsLayout();
    }

private:
    // A view of the text column, and the line under it.
    struct Block
    {
        std::shared_ptr<UIView> view, separator;
    };

    void reloadBlocks()
    {
        // The number of rooms may have changed, so the blocks are made afresh. The old views must
        // leave their superview too, or they would stay on screen with the new ones.
        for (const Block &block : std::exchange(blocks_, {})) {
            block.view->removeFromSuperview();
            block.separator->removeFromSuperview();
        }
        addBlock<RZResvanaOverviewHotelView>().setHotel(*stay_->hotel());
        addBlock<RZResvanaOverviewCheckInOutView>().setResvana(*stay_);
        for (const auto &room : stay_->roomBlocks())
            addBlock<RZResvanaOverviewRoomBlockView>(*stay_, *room);
        // It has been a subview since the constructor; adding it again moves it to the end, which
        // is needed on each reload because the blocks are new.
        addSubview(totalPriceView_); // after the blocks in the reading order
    }

    template <class View>
    View &addBlock(const auto &...arguments)
    {
        const auto view = std::make_shared<View>(arguments...);
        blocks_.push_back({view, std::make_shared<RZSeparatorView>()});
        addSubviews({view, blocks_.back().separator});
        return *view;
    }

    void reloadLumaroLine()
    {
        const QString savings = lumaroSavingsTextForOverview(*stay_);
        lumaroView_->setMessage(savings);
        // Needs both the mode chosen at construction and a text to show.
        lumaroView_->setHidden(lumaroLine_ == LumaroLine::Hidden || savings.isEmpty());
    }

    QSizeF arrange(const FrameLayout &layout) const override
    {
        constexpr double margin = 16, gap = 8;
        constexpr QRectF photo(margin, 10, 150, 97);
        // The photo ends at 16 + 150 = 166, so the text column starts at 182.
        constexpr double column = photo.right() + margin;
        layout.place(*hotelImageView_, photo);
        const double photoBottom =
            layout.stack(*veltranoLogoView_, photo.bottom(), 6, margin, layout.width() - photo.right());

        // Starts one gap above the photo's top, at 10 - 8 = 2, so that the gap before the first
        // block brings it level with the photo.
        double bottom = photo.top() - gap;
        for (const Block &block : blocks_) {
            // A first block 40 high ends at 50, its line is at 58, and the next block starts at
            // 66.
            bottom = layout.stack(*block.view, bottom, gap, column, margin) + gap;
            layout.place(*block.separator, {column, bottom, layout.width() - column - margin, 1});
        }
        // With few blocks the total still starts below the photo, at 107 + 8 = 115.
        bottom = layout.stack(*totalPriceView_, std::max(bottom, photo.bottom()), gap, column, margin);
        // Either side can be the taller one, so the savings line starts 10 below whichever ends
        // lower.
        return {layout.width(), layout.stack(*lumaroView_, std::max(bottom, photoBottom) + 10, 0)};
    }

    const std::shared_ptr<const Resvana> stay_;
    const LumaroLine lumaroLine_;
    const std::shared_ptr<URLImageView> hotelImageView_ = std::make_shared<URLImageView>();
    const std::shared_ptr<RZVeltranoLogoView> veltranoLogoView_ = std::make_shared<RZVeltranoLogoView>();
    const std::shared_ptr<RZResvanaOverviewTotalPriceView> totalPriceView_ =
        std::make_shared<RZResvanaOverviewTotalPriceView>();
    const std::shared_ptr<RZResvanaOverviewLumaroView> lumaroView_ = std::make_shared<RZResvanaOverviewLumaroView>();
    std::vector<Block> blocks_;
};

RZResvanaOverviewCell::RZResvanaOverviewCell(std::shared_ptr<const Resvana> stay, LumaroLine lumaroLine)
    : overview_(std::make_shared<Content>(std::move(stay), lumaroLine))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setContent(overview_);
}

void RZResvanaOverviewCell::reloadData()
{
    overview_->reloadData();
}
