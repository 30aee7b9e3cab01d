#pragma once

#include "Platform/Views/UIViewController.h"

class UITextView;

// Edits the user's note for a property. Cancel drops the changes.
class RZNotesEditingViewController : public UIViewController
{
public:
    // `text` differs from the saved notes if it couldn't be saved before.
    RZNotesEditingViewController(const QString &savedNotes, const QString &text,
                                 std::function<void(const QString &notes)> done);

    // Keeps the changes, for a list that closes. After an expired session the user may sign in again.
    void close();

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;

private:
    const QString savedNotes_;
    const std::shared_ptr<UITextView> textViewNotes_;
    const std::function<void(const QString &notes)> done_;
};
