/*
 * A single text view fills the page, and its content goes back to the caller through the `done`
 * callback. The constructor creates and fills the text view, so close() can read it at any time;
 * viewDidLoad() only places it. The Done button and close() both run the callback and then
 * dismiss, and nothing is stored here.
 */
#include "iPhoneUI/ViewControllers/Wishlists/List/RZNotesEditingViewController.h"

#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Support/ApplicationServices.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/TextInput/UITextView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Forms/KeyboardResizedView.h"

RZNotesEditingViewController::RZNotesEditingViewController(const QString &savedNotes, const QString &text,
                                                           std::function<void(const QString &notes)> done)
    : savedNotes_(savedNotes), textViewNotes_(std::make_shared<UITextView>()), done_(std::move(done))
{
    showTranslation(*this, "ios_list_notes");
    setEdgesForExtendedLayout({});
    textViewNotes_->setText(text);
    textViewNotes_->setFont(resvanaSubtitle());
    textViewNotes_->setTextColor(resvanaGrayColor01());
    textViewNotes_->setTextContainerInset({12, 11, 12, 11});
    // Reads the title, so the translation has to be set before this.
    textViewNotes_->setAccessibilityLabel(title());

    UINavigationItem &item = navigationItem(*this);
    item.setLeftBarButtonItem(cancelBarButton(guarded(this, [this] { dismissViewController(true); })));
    // When the message is shown, the editor stays open with its text. A signed-out user can finish
    // offline too.
    item.setRightBarButtonItem(doneBarButton(guarded(this, [this] {
        // The account's list would undo a change that can't be sent.
        if (WishListService::instance()->isAuthenticated() && !ApplicationServices::shared().online())
            return showNoInternetMessage();
        done_(textViewNotes_->text());
        dismissViewController(true);
    })));
}

void RZNotesEditingViewController::close()
{
    // Compared with the saved note, not with the text the editor opened with. If "B" was opened
    // over a saved "A" and nothing was typed, "B" is still passed on.
    if (textViewNotes_->text() != savedNotes_)
        done_(textViewNotes_->text());
    dismissViewController(true);
}

void RZNotesEditingViewController::viewDidLoad()
{
    const auto page = std::make_shared<KeyboardResizedView>();
    page->setContentView(textViewNotes_);
    addFillingSubview(*view(), page);
    view()->setBackgroundColor(Qt::white);
}

void RZNotesEditingViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    textViewNotes_->becomeFirstResponder();
}

void RZNotesEditingViewController::viewWillDisappear(bool animated)
{
    textViewNotes_->resignFirstResponder();
    UIViewController::viewWillDisappear(animated);
}
