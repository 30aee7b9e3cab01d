#pragma once

#include <QString>

class P2GMessageThreadsViewController;

class P2GMessageThreadsViewControllerDelegate
{
public:
    virtual ~P2GMessageThreadsViewControllerDelegate() = default;

    // Return true to open the thread yourself; its row then stays selected.
    virtual bool messageThreadsViewControllerDidTapThread(P2GMessageThreadsViewController &,
                                                          const QString & /*identifier*/)
    {
        return false;
    }
    // The rows show the current threads again: the inbox appears, or they have changed.
    virtual void messageThreadsViewControllerDidFinishUpdating(P2GMessageThreadsViewController &) {}
};
