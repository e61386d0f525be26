#include "TheGame.h"
#include "Screen.h"

Fight& theGame()
{
    static Fight& fight = *[] {
        openScreen();
        return new Fight;                               // to the end of the program
    }();
    return fight;
}
