#pragma once

#include "Platform/Views/UIViewController.h"

class UITextView;

// Edits the user's note for a property. Cancel drops the changes.
class RZNotesEditingViewController : public UIViewController
{
public:
    RZNotesEditingViewController(const QString &notes, std::function<void(const QString &notes)> done);

    // Keeps the changes, for a list that closes. After an expired session the user may sign in again.
    void close();

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;

private:
    const QString notes_; // before editing
    const std::shared_ptr<UITextView> textViewNotes_;
    const std::function<void(const QString &notes)> done_;
};
