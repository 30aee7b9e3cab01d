/*
 * Shows the codes of a pass in a pager with a page control below it, or a short message if there
 * are none, followed by a link to the instructions. Each code becomes a CodePage that remembers
 * its own index. Codes creates these pages on demand and uses the index to find the neighbours of
 * the page on screen. Swipes update the page control and taps on the control turn the page, so the
 * two stay in step.
 */
#include "iPhoneUI/ViewControllers/AttractionPass/RZAttractionPassViewController.h"

#include "Core/AttractionPass/AttractionPassState.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Containers/UIPageViewController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UIPageControl.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/Wordmark.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/Router.h"
#include "iPhoneUI/ViewControllers/AttractionPass/QRCodeImage.h"
#include "iPhoneUI/ViewControllers/AttractionPass/RZAttractionPassInstructionViewController.h"

namespace {

// Used for the size of the code image and, with 50 points added for the caption, for the height of
// the pager: 260 + 50 = 310.
constexpr double codeSize = 260;

// One code with its caption.
class CodePage : public UIViewController
{
public:
    CodePage(const RZJSONAttractionPassCode &code, int index) : index(index), code_(code) {}

    void viewDidLoad() override
    {
        const auto caption = styledLabel(code_.pass_type, resvanaHeading3(), Qt::white);
        caption->setTextAlignment(TextAlignment::Center);
        caption->setMinimumScaleFactor(0.5);
        const auto image = std::make_shared<UIImageView>(qrCodeImage(code_.pass_code, codeSize));
        image->setIsAccessibilityElement(true);
        // The image itself says nothing to a screen reader, so it is given a label that includes
        // the pass type.
        image->setAccessibilityLabel(translatedStringForTag("ios_attractions_pass_code", code_.pass_type));
        const auto column = columnOf({image, caption}, 10, UIStackViewAlignment::Center);
        addConstrainedSubviews(*view(), {column});
        // Centred in both directions; the width limit keeps a long caption within the page, where
        // it can shrink to half its font size.
        activate({column->centerX() == view()->centerX(), column->centerY() == view()->centerY(),
                  column->width() <= view()->width()});
    }

    // Position in the list of codes. Codes reads it back to learn which page is showing.
    const int index;

private:
    const RZJSONAttractionPassCode code_;
};

} // namespace

class RZAttractionPassViewController::Codes : public UIPageViewController,
                                              public UIPageViewControllerDataSource,
                                              public UIPageViewControllerDelegate
{
public:
    explicit Codes(RZJSONList<RZJSONAttractionPassCode> codes) : codes_(std::move(codes))
    {
        pages->setNumberOfPages(int(codes_.size()));
        // ValueChanged comes from the user's tap on the control, which by then already holds the
        // new page number.
        pages->on(ValueChanged, [this] { show(pages->currentPage()); });
    }

    void viewDidLoad() override
    {
        UIPageViewController::viewDidLoad();
        setDataSource(this);
        setDelegate(this);
        // Needs at least one code, since page(0) is null for an empty list. The owner creates
        // Codes only when there are some.
        setViewControllers({page(0)}, Direction::Forward, false);
    }

    Controller pageViewControllerBefore(UIPageViewController &, const Controller &from) override
    {
        // On the first page this asks for index -1 and gets null, which tells the pager that there
        // is nothing before it. The same happens after the last page.
        return page(indexOf(from) - 1);
    }
    Controller pageViewControllerAfter(UIPageViewController &, const Controller &from) override
    {
        return page(indexOf(from) + 1);
    }
    void pageViewControllerDidFinishAnimating(UIPageViewController &, const Controller &, bool) override
    {
        // Reads the page that is actually showing instead of the arguments, so a swipe that was
        // abandoned halfway leaves the old number in place.
        pages->setCurrentPage(indexOf(viewControllers().front()));
    }

    const std::shared_ptr<UIPageControl> pages = std::make_shared<UIPageControl>();

private:
    // The cast holds because page() is the one source of controllers for this pager, and it makes
    // nothing but CodePage objects.
    static int indexOf(const Controller &page) { return static_cast<const CodePage &>(*page).index; }
    Controller page(int index) const
    {
        // A new page is made on each call, so pages must be compared by index and not by pointer.
        return index >= 0 && index < int(codes_.size()) ? std::make_shared<CodePage>(*codes_[size_t(index)], index)
                                                        : nullptr;
    }
    void show(int index)
    {
        // The pager still holds the old page here. Going from page 0 to page 1 gives 1 > 0 and
        // slides forward; going back slides in reverse.
        const bool isForward = index > indexOf(viewControllers().front());
        setViewControllers({page(index)}, isForward ? Direction::Forward : Direction::Reverse, true);
    }

    const RZJSONList<RZJSONAttractionPassCode> codes_;
};

RZAttractionPassViewController::RZAttractionPassViewController(std::shared_ptr<const RZJSONAttractionPassInfo> pass)
    : pass_(std::move(pass))
{
}

void RZAttractionPassViewController::viewDidLoad()
{
    const auto howItWorks = attractionPassLink("ios_attractions_pass_how_it_works"_tag, Qt::white, [this] {
        pushScreen(*this, std::make_shared<RZAttractionPassInstructionViewController>);
    });
    const auto column = columnOf({makeWordmark(30)}, 30, UIStackViewAlignment::Center);
    const auto codes = attractionPassCodes(*pass_);
    if (codes.empty()) {
        column->addArrangedSubview(centeredLabel("ios_attractions_pass_no_codes"_tag, resvanaSubtitle(), Qt::white));
    } else {
        codes_ = std::make_shared<Codes>(codes);
        // Containment has a fixed order: add the child, put its view in place, then tell it that
        // the move is done.
        addChildViewController(codes_);
        column->addArrangedSubview(codes_->view());
        column->addArrangedSubview(codes_->pages);
        codes_->didMoveToParentViewController(this);
        // Activated after the view has joined the column, because constraints between two views
        // need a common ancestor.
        activate({codes_->view()->width() == column->width(), codes_->view()->height() == codeSize + 50});
    }
    column->addArrangedSubview(howItWorks);
    showContent(withMargins(column, {80, 20, 30, 20}), resvanaGrayColor01(), Qt::white);
}
